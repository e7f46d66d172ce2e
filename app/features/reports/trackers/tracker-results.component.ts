/*
 * Presents a calculated schedule as summary blocks, projected charts and a numbered table, and
 * exports it. The tracker input describes what to show, by key, kind and title, and the result
 * input holds the figures, so the same component serves both trackers. For an export it takes
 * pictures of the charts if the type needs them, calls the start function it was given, and passes
 * the export record on to ExportService.
 */
import { ChangeDetectionStrategy, Component, ElementRef, computed, inject, input, signal } from '@angular/core';
import { ExportFileType } from '@app/core/model/export-file-type';
import type { ExportRecord } from '@app/features/exports/api/export-record';
import { ExportService } from '@app/features/exports/api/export.service';
import { MenuModule } from '@app/ui/display/menu/menu.module';
import { WidgetStatisticModule } from '@app/ui/display/statistic/widget-statistic.module';
import type { Column, RowTable } from '@app/ui/patterns/table/column';
import { ColumnTableComponent } from '@app/ui/patterns/table/column-table.component';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import type { Schedule, Tracker, TrackerExport } from '../api/tracker';
import { ReportCalculatorSummaryBlockComponent } from '../shared/report-calculator-summary-block.component';
import { chartPicture } from './chart-picture';

type Numbered<Row> = Row & { number: number };

/** What was calculated: its sums, its charts, which are projected, and its schedule. All of it can be taken along as a file. */
@Component({
  selector: 'tracker-results',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ColumnTableComponent, MenuModule, ReportCalculatorSummaryBlockComponent, WidgetStatisticModule],
  template: `
    <header>
      <h2 i18n>Results</h2>
      <menu data-test="export" [isDisabled]="isStarting()">
        <button i18n menuBtn type="button">Export</button>
        <button data-test="export-pdf" i18n menuItem type="button" (click)="save(Type.Pdf)">PDF with charts</button>
        <button data-test="export-xlsx" i18n menuItem type="button" (click)="save(Type.Xlsx)">Spreadsheet</button>
      </menu>
    </header>
    <widget-stats-list data-test="summary">
      @for (block of blocks(); track block.title) {
        <report-calculator-summary-block [title]="block.title" [value]="block.value" />
      }
    </widget-stats-list>
    <ng-content />
    <column-table class="m-panel-main-shadow" isCompact [id]="tracker().tableId" [rows]="rows()" [table]="table()" />
  `,
  styleUrl: './tracker-results.component.css',
})
export class TrackerResultsComponent<Summary extends object, Row extends object> {
  readonly tracker = input.required<Tracker<Summary, Row>>();
  readonly result = input.required<Schedule<Summary, Row> & { currency: string }>();
  /**
   * Starts the export on the server side of the page's choice; this component adds just the file
   * type and the pictures, and the page adds the values behind the result.
   */
  readonly start = input.required<(file: Pick<TrackerExport, 'charts' | 'type'>) => Promise<{ export: ExportRecord }>>();

  private readonly currencyService = inject(CurrencyService);
  private readonly dateFormatService = inject(DateFormatService);
  private readonly exportService = inject(ExportService);
  /**
   * The charts are projected into this element, so a query on it finds them although another
   * template declares them.
   */
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  protected readonly Type = ExportFileType;
  protected readonly isStarting = signal(false);
  protected readonly blocks = computed(() => {
    const { currency, summary } = this.result();
    // One writer for each kind a summary entry can have; a new kind needs an entry here.
    const write = {
      day: (value: string) => this.dateFormatService.format(value, 'date'),
      money: (value: number) => this.currencyService.getAmount(value, currency),
      number: String,
    };
    // The compiler can't link the kind of an entry to the type of its value, hence the cast. The
    // tracker's description has to name the right kind for each key.
    return this.tracker().summary.map(({ key, kind, title }) => ({ title, value: write[kind](summary[key] as never) }));
  });
  /**
   * Numbers follow the order of the list and start at 1, so a schedule of 96 payments ends at 96.
   */
  protected readonly rows = computed(() => this.result().list.map((row, index) => ({ ...row, number: index + 1 })));
  protected readonly table = computed((): RowTable<Numbered<Row>> => {
    const { currency } = this.result();
    const { columns: values, heading } = this.tracker();
    const columns = values.map(({ key, kind, title }): Column<Numbered<Row>> => {
      // Day columns are handed over as raw strings, while the other kinds are treated as amounts
      // in the currency of the result.
      if (kind === 'day') return { title, day: (row) => row[key] as string, card: 'title' };
      return { title, amount: (row) => ({ amount: row[key] as number, currency }), width: '1fr' };
    });
    return {
      columns: [{ title: '#', text: ({ number }) => number, width: '64px', card: 'corner' }, ...columns],
      heading: heading && ((row) => String(row[heading])),
    };
  });

  protected async save(type: ExportFileType): Promise<void> {
    // Disables the export menu until this run is over, so a second export can't be started from it
    // meanwhile.
    this.isStarting.set(true);
    try {
      // Pictures are made for a PDF only; for a spreadsheet the list is empty and charts is sent
      // as an empty object.
      const ids = type === ExportFileType.Pdf ? Object.keys(this.tracker().charts) : [];
      const pictures = await Promise.all(ids.map(async (id) => [id, await chartPicture(this.host, id)]));
      // chartPicture gives undefined for a chart that isn't drawn, and such pairs are dropped
      // here. With one of two charts drawn, charts holds a single entry.
      const started = await this.start()({ type, charts: Object.fromEntries(pictures.filter(([, picture]) => picture)) });
      this.exportService.init(started.export);
    } finally {
      // Also runs when a picture or the request fails, so the menu can be used again; the error
      // itself still reaches the caller.
      this.isStarting.set(false);
    }
  }
}
