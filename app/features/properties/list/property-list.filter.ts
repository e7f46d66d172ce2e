import { ListFilter } from '@app/ui/patterns/list/list-filter';
import { transMapper } from '@app/ui/services/text/trans-mapper.pipe';
import type { PropertyRecord } from '../api/property';
import { OccupancyStatusLabels, PropertyManagementStatusLabels, PropertyTypeLabels } from '../api/property-labels';

const displayLabels = { active: $localize`Active`, archived: $localize`Archived`, all: $localize`All` };

export const propertyListFilter = new ListFilter<PropertyRecord>({
  display: { label: $localize`Status`, options: transMapper(displayLabels) },
  occupancy_status: { label: $localize`Occupancy`, options: transMapper(OccupancyStatusLabels) },
  type: { label: $localize`Property type`, options: transMapper(PropertyTypeLabels) },
  property_status: { label: $localize`Property status`, options: transMapper(PropertyManagementStatusLabels), isAlwaysVisible: false },
});
