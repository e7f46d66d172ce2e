/*
 * Loads the statistics of one listing and shows them in two widgets, one for leads and one for
 * views. Until the page has a record, record-share stands in their place and gets the same page
 * object. The listing itself comes from the parent and supplies what the statistics lack here: the
 * country, which decides on the lead rows, and the starting date of both widgets.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { CountryHelper } from '@app/core/model/country.helper';
import { LeadEvent } from '@app/features/leads/api/lead-event';
import { RecordPage } from '@app/ui/patterns/record/record-page';
import { RecordShareComponent } from '@app/ui/patterns/record/record-share.component';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import type { Listing } from '../api/listing';
import { ListingApi } from '../api/listing.api';
import { ListingViewStatsLeadsWidgetComponent } from './listing-view-stats-leads-widget.component';
import { ListingViewStatsViewsWidgetComponent } from './listing-view-stats-views-widget.component';

/** What a listing has brought in so far. */
@Component({
  selector: 'listing-view-stats',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ListingViewStatsLeadsWidgetComponent, ListingViewStatsViewsWidgetComponent, RecordShareComponent],
  template: `
    @if (page.record(); as statistic) {
      <listing-view-stats-leads-widget [isUSA]="isUSA()" [since]="since()" [statistic]="statistic" />
      <listing-view-stats-views-widget [since]="since()" [statistic]="statistic" />
    } @else {
      <record-share [page]="page" />
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-4);
      padding: var(--space-5);
    }

    @media (max-width: 767.98px) {
      :host {
        padding: var(--space-2) 0;
      }
    }
  `,
})
export class ListingViewStatsComponent {
  readonly listing = input.required<Listing>();

  private readonly dateFormatService = inject(DateFormatService);
  private readonly listingApi = inject(ListingApi);

  /**
   * The arrow reads listingApi when it is called, and the field above is set by then.
   */
  protected readonly page = new RecordPage({ load: (id) => this.listingApi.getStatistics(id), follows: LeadEvent.Changed });
  /**
   * A listing may come without its property; the country is then undefined, and CountryHelper
   * decides what that means.
   */
  protected readonly isUSA = computed(() => CountryHelper.isUSA(this.listing().property?.country));
  /**
   * Counting starts when the listing was created, not when it was put on the market.
   */
  protected readonly since = computed(() => this.dateFormatService.format(this.listing().created_at, 'shortdate'));
}
