/*
 * Declares which fields each role can filter its maintenance list or board by. The filters are
 * built once when the module loads, and the list and board of landlords share one set of fields,
 * so a change to it reaches both. The keys double as names of form controls and address
 * parameters, and the filter elements look some of them up by name.
 */
import { ListFilter } from '@app/ui/patterns/list/list-filter';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import type { MaintenanceRecord } from '../api/maintenance';
import {
  maintenanceApprovalStatusI18n,
  maintenanceAssigneeTypeI18n,
  maintenanceAssignmentStateI18n,
  maintenancePriorityI18n,
  maintenanceStatusOptions,
} from '../api/maintenance-labels';
import { RecurringRequestFrequency } from '../api/maintenance-recurring';
import { recurringRequestFrequencyOptions } from '../api/maintenance-recurring-labels';
import { MaintenanceApprovalStatus } from '../api/maintenance-terms';

const statuses = { label: $localize`Status`, options: maintenanceStatusOptions, isMultiple: true };

/**
 * Three fields name others as dependent: unit_id goes with property_id, assignee_id with
 * assignee_type and sub_category_id with category_id. The dependent ones have no label of their
 * own. Renaming assignee_id also means changing the assignee element, which reads that control by
 * its literal name.
 */
const landlordFields = {
  property_id: { label: $localize`Property & Units`, isMultiple: true, dependentKeys: ['unit_id'] },
  unit_id: { isMultiple: true },
  assignee_type: { label: $localize`Assignee`, options: transMapper(maintenanceAssigneeTypeI18n), dependentKeys: ['assignee_id'] },
  assignee_id: { isMultiple: true },
  priority: { label: $localize`Priority`, options: transMapper(maintenancePriorityI18n) },
  category_id: { label: $localize`Category`, dependentKeys: ['sub_category_id'] },
  sub_category_id: { isMultiple: true },
  client_id: { label: $localize`Tenant`, isMultiple: true, isAlwaysVisible: false },
  equipment_status: { label: $localize`Equipment`, options: transMapper(maintenanceAssignmentStateI18n), isAlwaysVisible: false },
  schedule: {
    label: $localize`Recurring`,
    options: recurringRequestFrequencyOptions,
    suggested: RecurringRequestFrequency.Weekly,
    isAlwaysVisible: false,
  },
};

/**
 * Puts the status field before the shared ones; apart from it, list and board take the same
 * fields.
 */
export const maintenanceListFilter = new ListFilter<MaintenanceRecord>({ statuses, ...landlordFields });
/** The columns stand for the statuses. */
export const maintenanceBoardFilter = new ListFilter<MaintenanceRecord>(landlordFields);

/** Service pros have neither properties nor a team. */
export const professionalMaintenanceListFilter = new ListFilter<MaintenanceRecord>({ statuses });
export const professionalMaintenanceBoardFilter = new ListFilter<MaintenanceRecord>();

export const tenantMaintenanceListFilter = new ListFilter<MaintenanceRecord>();

/**
 * Takes the canceled status out of the labels by destructuring, so that owners are offered only
 * the remaining answers. The labels themselves stay unchanged for their other users.
 */
const { [MaintenanceApprovalStatus.Canceled]: _canceled, ...answers } = maintenanceApprovalStatusI18n;

/**
 * Owners get their own property field without units, and pending is the suggested approval status.
 */
export const ownerMaintenanceListFilter = new ListFilter<MaintenanceRecord>({
  property_id: { label: $localize`Property`, isMultiple: true },
  approval_status: {
    label: $localize`Owner approval status`,
    options: transMapper<MaintenanceApprovalStatus>(answers),
    suggested: MaintenanceApprovalStatus.Pending,
  },
});
