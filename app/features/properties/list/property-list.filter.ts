import { ListFilter } from '@app/ui/patterns/list/list-filter';
import { transMapper } from '@app/ui/services/text/trans-mapper.pipe';
import type { PropertyRecord } from '../api/property';
import { OccupancyStatusLabels, PropertyBalanceLabels, PropertyManagementStatusLabels, PropertyTypeLabels } from '../api/property-labels';

const displayLabels = { active: $localize`Active`, archived: $localize`Archived`, all: $localize`All` };

const fields = {
  display: { label: $localize`Status`, options: transMapper(displayLabels), archived: 'archived' },
  occupancy_status: { label: $localize`Occupancy`, options: transMapper(OccupancyStatusLabels) },
  type: { label: $localize`Property type`, options: transMapper(PropertyTypeLabels) },
  property_status: { label: $localize`Property status`, options: transMapper(PropertyManagementStatusLabels), isAlwaysVisible: false },
};

const money = { property_balance: { label: $localize`Balance`, options: transMapper(PropertyBalanceLabels) } };
const owners = { owner_id: { label: $localize`Owner`, isMultiple: true } };

/** All that the address can hold. */
export const propertyListFilter = new ListFilter<PropertyRecord>({ ...fields, ...money, ...owners });

/** Balances are for whoever may see the books, owners for whoever manages the homes of others. */
export const propertyListFilterFor = (user: { seesMoney: boolean; isPM: boolean }) =>
  new ListFilter<PropertyRecord>({ ...fields, ...(user.seesMoney && money), ...(user.isPM && owners) });
