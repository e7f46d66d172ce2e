/*
 * Sets up the filters of the listings list: status, days listed and syndication, each with options
 * made from a map of labels and a path for the host's errors. The list's route takes its `url` and
 * `params` from this same object.
 */
import type { UnitRecord } from '@app/features/properties/api/unit';
import { ListFilter } from '@app/ui/patterns/list/list-filter';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import type { ListingFilters } from '../api/listing';
import { listingDaysListedI18n, listingMarketingStatusI18n } from '../api/listing-labels';
import { ListingSyndicationOption } from '../api/listing-syndication';
import { ListingMarketingStatus } from '../api/listing-terms';

/** Homes, as the address of the list asks for them: the host has these filters below `listing`. */
export interface ListedUnitRecord extends Omit<UnitRecord, 'filters'> {
  /**
   * Of the unit's own filters `search` alone is kept, so that another one can't slip in here by
   * its type.
   */
  filters: ListingFilters & Pick<UnitRecord['filters'], 'search'>;
}

/**
 * Worked out once as the module loads, so `window.company` must be set by then. Unless `dormly` is
 * enabled, the spread adds nothing and there is no option for student housing.
 */
const syndicationLabels = {
  [ListingSyndicationOption.Basic]: $localize`Basic`,
  ...(window.company.syndication?.['dormly']?.enabled && { [ListingSyndicationOption.StudentHousing]: $localize`Student housing` }),
  [ListingSyndicationOption.Advanced]: $localize`Advanced`,
};

export const listingListFilter = new ListFilter<ListedUnitRecord>({
  marketing_status: {
    label: $localize`Status`,
    options: transMapper(listingMarketingStatusI18n),
    suggested: ListingMarketingStatus.Listed,
    errorPath: 'listing.marketing_status',
  },
  days_listed: { label: $localize`Days listed`, options: transMapper(listingDaysListedI18n), errorPath: 'listing.days_listed' },
  syndication: { label: $localize`Syndication`, options: transMapper(syndicationLabels), errorPath: 'listing.syndication' },
});
