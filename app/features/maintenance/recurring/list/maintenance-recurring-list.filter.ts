/*
 * Declares what the list of series can be filtered by, and is shared by two users: the list page
 * takes its form and values from it, and the route takes its url and params. A change of keys here
 * therefore changes the address of the list as well.
 */
import { ListFilter } from '@app/ui/patterns/list/list-filter';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import { maintenanceAssignmentStateI18n } from '../../api/maintenance-labels';
import { type MaintenanceRecurringRecord, RecurringRequestFrequency } from '../../api/maintenance-recurring';
import { recurringRequestFrequencyOptions } from '../../api/maintenance-recurring-labels';
import { MaintenanceAssignmentState } from '../../api/maintenance-terms';

/**
 * The keys unit_id and subcategory_id have no label of their own; they hang on the property and
 * the category through dependentKeys. The key display stands apart from the filters, as the title
 * menu of the list sets it.
 */
export const maintenanceRecurringListFilter = new ListFilter<MaintenanceRecurringRecord>(
  {
    property_id: { label: $localize`Property & Units`, dependentKeys: ['unit_id'] },
    unit_id: {},
    period: { label: $localize`Schedule`, options: recurringRequestFrequencyOptions, suggested: RecurringRequestFrequency.Weekly },
    category_id: { label: $localize`Category`, dependentKeys: ['subcategory_id'] },
    subcategory_id: { isMultiple: true },
    equipment_status: {
      label: $localize`Equipment status`,
      options: transMapper(maintenanceAssignmentStateI18n),
      suggested: MaintenanceAssignmentState.Assigned,
    },
  },
  { addressKeys: ['display'] },
);
