/*
 * Declares the filters of the property list in groups and builds two filters from them. One holds
 * every group, for reading whatever an address may contain; the other is made for a user and
 * leaves out the groups that the user's rights or role do not cover.
 */
import { listingMarketingStatusI18n } from '@app/features/listings/api/listing-labels';
import { ListingMarketingStatus } from '@app/features/listings/api/listing-terms';
import { ListFilter } from '@app/ui/patterns/list/list-filter';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import type { PropertyRecord } from '../api/property';
import { OccupancyStatusLabels, PropertyBalanceLabels, PropertyManagementStatusLabels, PropertyTypeLabels } from '../api/property-labels';

type Filters = PropertyRecord['filters'];

/** As the address of the list asks for them: the host says `type`. */
export interface ListedPropertyRecord extends Omit<PropertyRecord, 'filters'> {
  /**
   * Replaces `type` instead of adding to it, so the compiler refuses the host's name in this
   * filter. PropertyListComponent translates it back before the request.
   */
  filters: Omit<Filters, 'type'> & { property_type: Filters['type'] };
}

const displayLabels = { active: $localize`Active`, archived: $localize`Archived`, all: $localize`All` };

/**
 * The part that everybody gets. `errorPath` ties the host's complaints about `type` to the field
 * called `property_type` here, and `archived` names the option of `display` that stands for
 * archived properties.
 */
const fields = {
  display: { label: $localize`Status`, options: transMapper(displayLabels), archived: 'archived' },
  occupancy_status: { label: $localize`Occupancy`, options: transMapper(OccupancyStatusLabels) },
  property_type: { label: $localize`Property type`, options: transMapper(PropertyTypeLabels), errorPath: 'type' },
  property_status: { label: $localize`Property status`, options: transMapper(PropertyManagementStatusLabels), isAlwaysVisible: false },
};

/**
 * Kept apart so that it can be left out: without the right, `user.seesMoney && money` is false,
 * and spreading false adds no key.
 */
const money = { property_balance: { label: $localize`Balance`, options: transMapper(PropertyBalanceLabels) } };
/**
 * `suggested` is no default: the list does not start with Listed chosen.
 */
const listings = {
  marketing_status: {
    label: $localize`Marketing status`,
    options: transMapper(listingMarketingStatusI18n),
    suggested: ListingMarketingStatus.Listed,
    isAlwaysVisible: false,
  },
};
/**
 * Has no options of its own, unlike its neighbours; the list page offers a picker limited to the
 * owner role.
 */
const owners = { owner_id: { label: $localize`Owner`, isMultiple: true } };

/** All that the address can hold. */
export const propertyListFilter = new ListFilter<ListedPropertyRecord>({ ...fields, ...money, ...owners, ...listings });

/** Balances are for whoever may see the books, owners for whoever manages the homes of others. */
export const propertyListFilterFor = (user: { seesMoney: boolean; seesListings: boolean; isPM: boolean }) =>
  new ListFilter<ListedPropertyRecord>({
    ...fields,
    ...(user.seesMoney && money),
    ...(user.isPM && owners),
    ...(user.seesListings && listings),
  });
