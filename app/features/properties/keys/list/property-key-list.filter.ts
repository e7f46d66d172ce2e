/*
 * Declares what the list of keys can be filtered by: properties with their units, several at once,
 * and the assignment status.
 */
import { ListFilter } from '@app/ui/patterns/list/list-filter';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import { PropertyKeyAssignmentStatus, type PropertyKeyRecord } from '../../api/property-key';
import { PropertyKeyAssignmentStatusLabels } from '../../api/property-key-labels';

/**
 * The default status is the one for which PropertyKeyListComponent allows lanes; another default
 * would open the page without them.
 */
export const propertyKeyListFilter = new ListFilter<PropertyKeyRecord>({
  property_id: { label: $localize`Property & Units`, isMultiple: true, dependentKeys: ['unit_id'] },
  unit_id: { isMultiple: true },
  assignment_status: {
    label: $localize`Key status`,
    options: transMapper(PropertyKeyAssignmentStatusLabels),
    default: PropertyKeyAssignmentStatus.Assigned,
  },
});
