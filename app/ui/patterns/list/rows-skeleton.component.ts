/*
 * Renders the given rows template with an empty list, so that what it puts around its rows is
 * there at once, and adds bars where the rows will come. Which bars is decided after the first
 * render, by looking at the DOM that the template has produced. A table is told the number of rows
 * through SKELETON_ROWS in the injector, and no bars are added here for it.
 */
import { NgTemplateOutlet } from '@angular/common';
import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  Injector,
  type TemplateRef,
  afterNextRender,
  computed,
  inject,
  input,
  signal,
} from '@angular/core';
import type { RowsContext } from './list-rows.component';
import { SKELETON_ROWS } from './skeleton-rows';

/** Stands in for rows that load: what is always around them, and bars where they will be. */
@Component({
  selector: 'rows-skeleton',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [NgTemplateOutlet],
  template: `
    <ng-container
      [ngTemplateOutlet]="template()"
      [ngTemplateOutletContext]="{ $implicit: [], isInLane: isInLane() }"
      [ngTemplateOutletInjector]="injector()"
    />
    @if (layout(); as layout) {
      <div [class]="layout">
        @for (row of rows(); track $index) {
          <div class="row"><i class="skeleton-animation"></i><b class="skeleton-animation"></b><b class="skeleton-animation"></b></div>
        }
      </div>
    }
  `,
  styleUrl: './rows-skeleton.component.css',
  host: { 'aria-busy': 'true', inert: '' },
})
export class RowsSkeletonComponent<Row> {
  readonly template = input.required<TemplateRef<RowsContext<Row>>>();
  readonly count = input.required<number>();
  readonly isInLane = input(false);

  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly parent = inject(Injector);
  /** As that of the rows, which their empty list tells. */
  protected readonly layout = signal('');
  /**
   * Only the length counts: the template tracks by index and never reads an entry.
   */
  protected readonly rows = computed(() => Array.from({ length: this.count() }));
  /** A table draws them by itself, in its columns. */
  protected readonly injector = computed(() =>
    Injector.create({ parent: this.parent, providers: [{ provide: SKELETON_ROWS, useValue: this.count() }] }),
  );

  constructor() {
    afterNextRender(() => {
      if (this.host.querySelector('table')) return;
      // The whole class name is taken over, so the bars line up as the cards would; without such
      // an element they are plain lines.
      this.layout.set(this.host.querySelector('.card-grid, .card-rows')?.className ?? 'lines');
    });
  }
}
