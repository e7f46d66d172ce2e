/*
 * Draws counts by origin as a treemap with a legend, and their sum in the header. The rows are the
 * single source: total, chart data and colors are each computed from them and follow when they
 * change. A total of 0 hides the chart and the sum, and shows the content that the parent has put
 * between the tags.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import type { ChartRow } from '@app/ui/display/chart/chart-data';
import { ChartTreemapComponent } from '@app/ui/display/chart/chart-treemap.component';
import { HomeWidgetModule } from '@app/ui/display/home-widget/home-widget.module';
import { InfoIconDirective } from '@app/ui/display/status/info-icon.directive';
import { TooltipDirective } from '@app/ui/display/tooltip/tooltip.directive';
import type { StatisticRow } from './statistic-rows';

/** Where something has come from: the larger the area, the more. What it says without any is projected. */
@Component({
  selector: 'listing-stats-widget',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ChartTreemapComponent, HomeWidgetModule, InfoIconDirective, TooltipDirective],
  template: `
    <home-widget>
      <home-widget-header>
        <home-widget-title data-test="widget-title">{{ heading() }}</home-widget-title>
        <home-widget-header-right>
          @if (total()) {
            <span data-test="total">
              @if (since(); as since) {
                <ng-container i18n>{{ total() }} since {{ since }}</ng-container>
              } @else {
                {{ total() }}
              }
            </span>
          }
          <info-icon homeWidgetHeaderIcon [tooltip]="explanation()" />
        </home-widget-header-right>
      </home-widget-header>
      @if (total()) {
        <home-widget-body homeWidgetChartContainer>
          <chart-treemap homeWidgetChart [colors]="colors()" [config]="{ height: height(), labelFormat: label }" [data]="data()" />
          <home-widget-legend [colors]="colors()" [columns]="3" [data]="data()" />
        </home-widget-body>
      } @else {
        <home-placeholder><ng-content /></home-placeholder>
      }
    </home-widget>
  `,
})
export class ListingStatsWidgetComponent {
  /**
   * Already translated by the parent, as the template prints it unchanged.
   */
  readonly heading = input.required<string>();
  readonly explanation = input.required<string>();
  readonly rows = input.required<readonly StatisticRow[]>();
  /** The day on which the count began. */
  readonly since = input<string>();
  readonly height = input.required<number>();

  /**
   * Passed to the chart as its label format, so counts appear as plain numbers. The template can't
   * reach the global `String` without such a field.
   */
  protected readonly label = String;
  /**
   * Counts of 3, 5 and 2 give 10. No rows and rows that are all 0 both give 0 and lead to the
   * placeholder.
   */
  protected readonly total = computed(() => this.rows().reduce((sum, { count }) => sum + count, 0));
  protected readonly data = computed(() => this.rows().map(({ label, count }): ChartRow => [label, count]));
  /**
   * Matches `data` by position. Leaving out or sorting rows in just one of the two would give the
   * areas the wrong colors.
   */
  protected readonly colors = computed(() => this.rows().map(({ color }) => color));
}
