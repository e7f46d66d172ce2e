/*
 * Defines the filter of the unit list in two versions, with and without the marketing status of
 * listings. Both share the same base fields and the search key `q`; the list page picks one by the
 * user's permission.
 */
import type { ListingFilters } from '@app/features/listings/api/listing';
import { listingMarketingStatusI18n } from '@app/features/listings/api/listing-labels';
import { ListingMarketingStatus } from '@app/features/listings/api/listing-terms';
import { ListFilter } from '@app/ui/patterns/list/list-filter';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import { OccupancyStatusLabels } from '../../api/property-labels';
import type { UnitRecord } from '../../api/unit';
import { UnitTypeLabels } from '../../api/unit-labels';

type Filters = UnitRecord['filters'];

/** As the address of the list asks for them: the host has the status below `listing`. */
interface ListedUnitRecord extends Omit<UnitRecord, 'filters'> {
  /**
   * Flat here, nested below `listing` in the request; the `load` of the list page translates
   * between the two.
   */
  filters: Omit<Filters, 'listing'> & Pick<ListingFilters, 'marketing_status'>;
}

const fields = {
  display: { label: $localize`Display`, options: transMapper({ all: $localize`All`, ...OccupancyStatusLabels }) },
  property: { label: $localize`Property` },
  unit_type: { label: $localize`Unit type`, options: transMapper(UnitTypeLabels) },
};

/**
 * Kept apart from `fields` so that it can be left out as a whole. `errorPath` follows the nested
 * place of the value in the request.
 */
const listings = {
  marketing_status: {
    label: $localize`Marketing status`,
    options: transMapper(listingMarketingStatusI18n),
    suggested: ListingMarketingStatus.Listed,
    errorPath: 'listing.marketing_status',
  },
};

export const unitListFilter = new ListFilter<ListedUnitRecord>({ ...fields, ...listings }, { searchKey: 'q' });

/** Only some of a team see what is on the market. */
export const unitListFilterFor = (user: { seesListings: boolean }) =>
  user.seesListings ? unitListFilter : new ListFilter<ListedUnitRecord>(fields, { searchKey: 'q' });
