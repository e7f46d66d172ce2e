/*
 * Lists the colours of a chart with names and formatted sums, or placeholders while the data
 * loads. Loading state, rows and formatter are inherited from ChartLegendElement; this class adds
 * the layout and lets a page replace the row or the placeholder with its own template.
 */
import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, type TemplateRef, computed, input } from '@angular/core';
import { LoadingSkeletonComponent } from '../../forms/controls/loading-skeleton.component';
import { provideChartElement } from '../chart/chart-element';
import { ChartLegendElement, type LegendItem } from '../chart/chart-legend-element';
import { HomeWidgetLegendItemComponent } from './home-widget-legend-item.component';
import { HomeWidgetCountDirective, HomeWidgetTitleDirective } from './home-widget-slots';

/** What the colours of a chart stand for, with their sums. */
@Component({
  selector: 'home-widget-legend',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [HomeWidgetCountDirective, HomeWidgetLegendItemComponent, HomeWidgetTitleDirective, LoadingSkeletonComponent, NgTemplateOutlet],
  template: `
    @if (isLoading()) {
      @for (_row of skeletons(); track $index) {
        <ng-container [ngTemplateOutlet]="customLoader() ?? loader" />
      }
    } @else {
      @for (item of legendData(); track $index) {
        <ng-container [ngTemplateOutlet]="customItem() ?? own" [ngTemplateOutletContext]="{ $implicit: item }" />
      }
    }
    <ng-template #loader><loading-skeleton height="20px" /></ng-template>
    <ng-template #own let-item>
      <home-widget-legend-item role="listitem" [color]="item.color">
        <home-widget-title>{{ item.name }}</home-widget-title>&ngsp;
        <home-widget-count>{{ formatter()(item.sum) }}</home-widget-count>
      </home-widget-legend-item>
    </ng-template>
  `,
  styles: `
    :host {
      display: grid;
      /* As many columns as asked for, as long as they are wide enough. */
      grid-template-columns: repeat(auto-fill, minmax(max(130px, 100% / var(--columns) - var(--space-6)), 1fr));
      gap: var(--space-2) var(--space-6);

      @media (max-width: 767.98px) {
        column-gap: var(--space-4);
      }
    }
  `,
  host: { class: 'HomeWidgetLegend', role: 'list', '[style.--columns]': 'columns()' },
  providers: [provideChartElement(() => HomeWidgetLegendComponent)],
})
export class HomeWidgetLegendComponent extends ChartLegendElement {
  /**
   * An upper limit, not a fixed number. With 2 in a list 600px wide, a column needs at least 300px
   * less the gap, so two fit; at 200px the minimum of 130px applies and only one does.
   */
  readonly columns = input(2);
  /**
   * Replaces the whole row, including its listitem role, so the template should bring that role
   * along for the surrounding list.
   */
  readonly customItem = input<TemplateRef<{ $implicit: LegendItem }>>();
  readonly customLoader = input<TemplateRef<unknown>>();

  /**
   * Only the length matters: the loop needs something to iterate over and ignores the empty
   * entries.
   */
  protected readonly skeletons = computed(() => Array.from({ length: this.skeletonsNumber() }));
}
