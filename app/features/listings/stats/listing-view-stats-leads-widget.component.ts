/*
 * Turns a listing's statistic into rows of lead sources and hands them to the shared stats widget,
 * together with the placeholder for a listing without leads. The rows are computed from two
 * required inputs, so they follow a change of the statistic as well as one of the country.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { HomeWidgetModule } from '@app/ui/display/home-widget/home-widget.module';
import type { ListingStatistic } from '../api/listing-statistic';
import { leadRows } from './statistic-rows';
import { ListingStatsWidgetComponent } from './listing-stats-widget.component';

@Component({
  selector: 'listing-view-stats-leads-widget',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [HomeWidgetModule, ListingStatsWidgetComponent],
  template: `
    <listing-stats-widget
      explanation="This chart showcases the sources from which leads, who interacted with the listing in various ways, originated. It provides insights into where your potential tenants are discovering and engaging with your listings."
      heading="Leads sources"
      i18n-explanation
      i18n-heading
      [height]="184"
      [rows]="rows()"
      [since]="since()"
    >
      <home-placeholder-title i18n>No leads</home-placeholder-title>
      <home-placeholder-description i18n>There are no leads for this listing.</home-placeholder-description>
    </listing-stats-widget>
  `,
})
export class ListingViewStatsLeadsWidgetComponent {
  readonly statistic = input.required<ListingStatistic>();
  readonly isUSA = input.required<boolean>();
  readonly since = input<string>();

  /**
   * leadRows has already dropped partner sites without leads outside the USA, so the template
   * passes the rows on without a filter of its own.
   */
  protected readonly rows = computed(() => leadRows(this.statistic(), this.isUSA()));
}
