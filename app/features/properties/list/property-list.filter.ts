import { ListFilter } from '@app/ui/patterns/list/list-filter';
import { transMapper } from '@app/ui/services/text/trans-mapper.pipe';
import type { PropertyRecord } from '../api/property';
import { OccupancyStatusLabels, PropertyBalanceLabels, PropertyManagementStatusLabels, PropertyTypeLabels } from '../api/property-labels';

const displayLabels = { active: $localize`Active`, archived: $localize`Archived`, all: $localize`All` };

const fields = {
  display: { label: $localize`Status`, options: transMapper(displayLabels) },
  occupancy_status: { label: $localize`Occupancy`, options: transMapper(OccupancyStatusLabels) },
  type: { label: $localize`Property type`, options: transMapper(PropertyTypeLabels) },
  property_balance: { label: $localize`Balance`, options: transMapper(PropertyBalanceLabels) },
  property_status: { label: $localize`Property status`, options: transMapper(PropertyManagementStatusLabels), isAlwaysVisible: false },
};

export const propertyListFilter = new ListFilter<PropertyRecord>(fields);

/** For whoever manages the homes of others. */
export const managedPropertyListFilter = new ListFilter<PropertyRecord>({
  ...fields,
  owner_id: { label: $localize`Owner`, isMultiple: true },
});
