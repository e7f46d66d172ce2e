/*
 * Turns the codes of maintenance requests into the texts, select options and badges that users
 * see. The texts sit in tables keyed by enum, and options and badges take their wording from those
 * tables, so a text is changed in one place. Each table is a Record over its whole enum, so a new
 * enum member does not compile until it has an entry. $localize runs while this module loads, so
 * translations have to be registered before it is imported.
 */
import type { EStatusOption } from '@app/ui/display/status/e-status-options';
import type { SelectOption } from '@app/ui/forms/options/select-option';
import {
  MaintenanceApprovalStatus,
  MaintenanceAssigneeType,
  MaintenanceAssignmentState,
  MaintenanceAvailableTime,
  MaintenanceJobSize,
  MaintenanceResidencePet,
  MaintenanceStatus,
  Priority,
} from './maintenance-terms';

/**
 * Has to stay above the options and badges: they read it while the module loads, and a const read
 * before its declaration throws.
 */
export const maintenanceStatusI18n: Record<MaintenanceStatus, string> = {
  [MaintenanceStatus.New]: $localize`New`,
  [MaintenanceStatus.InProgress]: $localize`In progress`,
  [MaintenanceStatus.Resolved]: $localize`Resolved`,
  [MaintenanceStatus.Archived]: $localize`Archived`,
  [MaintenanceStatus.Canceled]: $localize`Canceled`,
  [MaintenanceStatus.InReview]: $localize`In review`,
};

/** As work goes on. */
export const maintenanceStatusOptions: SelectOption<MaintenanceStatus>[] = [
  MaintenanceStatus.New,
  MaintenanceStatus.InProgress,
  MaintenanceStatus.InReview,
  MaintenanceStatus.Resolved,
  MaintenanceStatus.Canceled,
  MaintenanceStatus.Archived,
].map((key) => ({ key, value: maintenanceStatusI18n[key] }));

/**
 * Takes the text from the status table, so that only color and icon are chosen per badge.
 */
const statusBadge = (status: MaintenanceStatus, color: EStatusOption['color'], icon: string): EStatusOption => ({
  text: maintenanceStatusI18n[status],
  color,
  icon,
});

/**
 * The status is given twice, as key and as argument. The compiler does not compare the two, so a
 * mismatch would show another status's text. Colors repeat, as for New and Canceled, so icon and
 * text have to tell the badges apart.
 */
export const maintenanceEStatus: Record<MaintenanceStatus, EStatusOption> = {
  [MaintenanceStatus.New]: statusBadge(MaintenanceStatus.New, 'danger', 'ri-time-fill'),
  [MaintenanceStatus.InProgress]: statusBadge(MaintenanceStatus.InProgress, 'progress', 'ri-time-line'),
  [MaintenanceStatus.Resolved]: statusBadge(MaintenanceStatus.Resolved, 'primary', 'ri-checkbox-circle-fill'),
  [MaintenanceStatus.Archived]: statusBadge(MaintenanceStatus.Archived, 'inactive', 'ri-archive-fill'),
  [MaintenanceStatus.Canceled]: statusBadge(MaintenanceStatus.Canceled, 'danger', 'ri-close-circle-fill'),
  [MaintenanceStatus.InReview]: statusBadge(MaintenanceStatus.InReview, 'progress', 'ri-eye-2-line'),
};

export const maintenancePriorityI18n: Record<Priority, string> = {
  [Priority.Low]: $localize`Low`,
  [Priority.Normal]: $localize`Normal`,
  [Priority.High]: $localize`High`,
  [Priority.Critical]: $localize`Critical`,
};

/**
 * $localize derives a message's id from its text when no meaning is given, so "Canceled" here and
 * in the request statuses share one translation.
 */
export const maintenanceApprovalStatusI18n: Record<MaintenanceApprovalStatus, string> = {
  [MaintenanceApprovalStatus.Pending]: $localize`Pending`,
  [MaintenanceApprovalStatus.Approved]: $localize`Approved`,
  [MaintenanceApprovalStatus.Declined]: $localize`Declined`,
  [MaintenanceApprovalStatus.Canceled]: $localize`Canceled`,
};

/**
 * The counterpart of statusBadge for approvals, which have their own enum and text table.
 */
const approvalBadge = (status: MaintenanceApprovalStatus, color: EStatusOption['color'], icon: string): EStatusOption => ({
  text: maintenanceApprovalStatusI18n[status],
  color,
  icon,
});

/**
 * A canceled approval is shown as inactive, whereas a canceled request is shown as danger.
 */
export const maintenanceApprovalEStatus: Record<MaintenanceApprovalStatus, EStatusOption> = {
  [MaintenanceApprovalStatus.Pending]: approvalBadge(MaintenanceApprovalStatus.Pending, 'progress', 'ri-time-line'),
  [MaintenanceApprovalStatus.Approved]: approvalBadge(MaintenanceApprovalStatus.Approved, 'primary', 'ri-checkbox-circle-fill'),
  [MaintenanceApprovalStatus.Declined]: approvalBadge(MaintenanceApprovalStatus.Declined, 'danger', 'ri-close-circle-fill'),
  [MaintenanceApprovalStatus.Canceled]: approvalBadge(MaintenanceApprovalStatus.Canceled, 'inactive', 'ri-forbid-fill'),
};

/**
 * The windows adjoin without a gap, from 8am to 8pm.
 */
export const maintenanceAvailableOnI18n: Record<MaintenanceAvailableTime, string> = {
  [MaintenanceAvailableTime.Morning]: $localize`8am - 12pm`,
  [MaintenanceAvailableTime.Day]: $localize`12pm - 4pm`,
  [MaintenanceAvailableTime.Evening]: $localize`4pm - 8pm`,
};

export const maintenanceResidencePetsI18n: Record<MaintenanceResidencePet, string> = {
  [MaintenanceResidencePet.Cat]: $localize`Cat`,
  [MaintenanceResidencePet.Dog]: $localize`Dog`,
  [MaintenanceResidencePet.Other]: $localize`Other`,
};

export const maintenanceJobSizeI18n: Record<MaintenanceJobSize, string> = {
  [MaintenanceJobSize.Small]: $localize`Quick - Est. 1-2 hr`,
  [MaintenanceJobSize.Medium]: $localize`Average - Est. 2-3 hr`,
  [MaintenanceJobSize.Large]: $localize`Extended - Est. 3+ hr`,
};

/**
 * The same hours as in maintenanceJobSizeI18n without the leading word; a changed estimate has to
 * be written in both tables.
 */
export const maintenanceJobSizeShortI18n: Record<MaintenanceJobSize, string> = {
  [MaintenanceJobSize.Small]: $localize`1-2 hr`,
  [MaintenanceJobSize.Medium]: $localize`2-3 hr`,
  [MaintenanceJobSize.Large]: $localize`3+ hr`,
};

export const maintenanceAssignmentStateI18n: Record<MaintenanceAssignmentState, string> = {
  [MaintenanceAssignmentState.Assigned]: $localize`Assigned`,
  [MaintenanceAssignmentState.Unassigned]: $localize`Unassigned`,
};

export const maintenanceAssigneeTypeI18n: Record<MaintenanceAssigneeType, string> = {
  [MaintenanceAssigneeType.Landlord]: $localize`Team member`,
  [MaintenanceAssigneeType.Professional]: $localize`Service Pro`,
  [MaintenanceAssigneeType.Unassigned]: $localize`Unassigned`,
};
