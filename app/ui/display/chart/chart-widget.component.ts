import { HttpContext, HttpErrorResponse } from '@angular/common/http';
import {
  ChangeDetectionStrategy,
  Component,
  ViewEncapsulation,
  computed,
  contentChildren,
  effect,
  inject,
  input,
  linkedSignal,
  signal,
  untracked,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { ApiService } from '@app/core/http/api.service';
import { WITH_COMPANY_FILTER } from '@app/core/http/request-context';
import { EMPTY, type Observable, Subject, catchError, map, switchMap, timer } from 'rxjs';
import { LinkDirective } from '../../buttons/link.directive';
import type { ChartColors, ChartData, ChartFormatter } from './chart-data';
import { ChartDataHelper } from './chart-data.helper';
import { ChartElement } from './chart-element';
import type { ChartLoader } from './chart-loader';

export interface ChartFilterOptions {
  /** Off: the values wait for the next load. */
  loadData?: boolean;
}

/** The frame of a statistic. With a loader it fetches the data for all chart elements inside. */
@Component({
  selector: 'chart-widget',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LinkDirective],
  templateUrl: './chart-widget.component.html',
  styleUrl: './chart-widget.component.css',
  // Titles and totals belong to the templates that fill it.
  encapsulation: ViewEncapsulation.None,
  host: { class: 'flex-height chart-widget-host', '[class.has-failed]': 'hasFailed()' },
})
export class ChartWidgetComponent {
  readonly loader = input<ChartLoader>();
  readonly filter = input<object | null>();
  readonly colors = input<ChartColors>();
  readonly formatter = input<ChartFormatter>();
  /** Of the rows to be drawn. Without them, all are. */
  readonly names = input<readonly string[]>();

  protected readonly hasFailed = signal(false);
  private readonly data = signal<ChartData | undefined>(undefined);
  private readonly isLoading = signal(true);
  private readonly elements = contentChildren(ChartElement, { descendants: true });

  private readonly apiService = inject(ApiService);
  private readonly loads = new Subject<void>();
  private readonly pageFilter = linkedSignal(() => this.filter());
  private headerFilter = {};

  private readonly shownData = computed((): ChartData | undefined => {
    const [all, names] = [this.data(), this.names()];
    if (!all || !names) return all;
    const data = all.data.filter(([name]) => names.includes(name));
    return { ...all, data, total: ChartDataHelper.getTotal(data) };
  });

  constructor() {
    this.loads
      .pipe(
        switchMap(() => this.request()),
        takeUntilDestroyed(),
      )
      .subscribe((data) => {
        this.data.set(data);
        this.isLoading.set(false);
      });
    effect(() => {
      this.filter();
      if (this.loader()) untracked(() => this.load());
    });
    effect(() => this.feed());
  }

  /** Exchanges the page's filter. */
  onFilterSet(filter: object, { loadData = true }: ChartFilterOptions = {}): void {
    this.pageFilter.set(filter);
    if (loadData) this.load();
  }

  /** Adds to the filter of the header. What the page itself asks for wins. */
  onFilterPatch(filter: object, { loadData = true }: ChartFilterOptions = {}): void {
    this.headerFilter = { ...this.headerFilter, ...filter };
    if (loadData) this.load();
  }

  protected load(): void {
    this.hasFailed.set(false);
    this.isLoading.set(true);
    this.loads.next();
  }

  private request(): Observable<ChartData> {
    // After a pause, in which the header and other inputs have their say.
    return timer(0).pipe(
      switchMap(() => {
        const { url, transformer, context = new HttpContext() } = this.loader()!;
        if (!context.has(WITH_COMPANY_FILTER)) context.set(WITH_COMPANY_FILTER, true);
        const params = { ...this.headerFilter, ...this.pageFilter() };
        return this.apiService.get<never>(url, { params, context }).pipe(map(transformer));
      }),
      // Within each load, so that the next one works again.
      catchError((error) => {
        // Failed requests are reported on their way here.
        if (!(error instanceof HttpErrorResponse)) console.error(error);
        this.hasFailed.set(true);
        return EMPTY;
      }),
    );
  }

  private feed(): void {
    const [loader, colors, formatter, isLoading] = [this.loader(), this.colors(), this.formatter(), this.isLoading()];
    const data = this.shownData();
    for (const element of this.elements()) {
      if (colors) element.setColors?.(colors);
      if (formatter) element.registerFormatter?.(formatter);
      if (loader && data) element.setData(data);
      if (loader) element.setIsLoading(isLoading);
    }
  }
}
