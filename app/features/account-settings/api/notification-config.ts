import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import type { Portal } from '@app/core/portals/portal';
import { NotificationGroupKey as Key } from './notification-group-key';

type Labels = Readonly<Record<string | number, string>>;

export interface NotificationSubGroupConfig {
  readonly name: Key;
  /** So many days before: several can be chosen. */
  readonly frequencies?: Labels;
  /** Until somebody chooses. */
  readonly usualDays?: readonly number[];
}

export interface NotificationGroupConfig {
  readonly name: Key;
  /** What a team member needs to change it. */
  readonly permission?: { readonly section: PermissionSection; readonly action: PermissionAction };
  /** One of them. */
  readonly frequencies?: Labels;
  readonly subGroups?: readonly NotificationSubGroupConfig[];
}

const often: Labels = { instantly: $localize`Instantly`, daily: $localize`Daily`, weekly: $localize`Weekly` };

const expirationReminder: Labels = {
  0: $localize`Day of expiration`,
  30: $localize`30 days before`,
  60: $localize`60 days before`,
  90: $localize`90 days before`,
  120: $localize`120 days before`,
};

const insuranceReminder: Labels = {
  0: $localize`Day of expiration`,
  1: $localize`1 day before`,
  7: $localize`7 days before`,
  14: $localize`14 days before`,
  30: $localize`30 days before`,
};

const rentChangeReminder: Labels = {
  0: $localize`Day of expiration`,
  5: $localize`5 days before due`,
  15: $localize`15 days before due`,
  30: $localize`30 days before due`,
  60: $localize`60 days before due`,
};

const { Edit, EditBoth } = PermissionAction;
const toEdit = (section: PermissionSection) => ({ permission: { section, action: Edit } });
const plain = (...names: Key[]): NotificationSubGroupConfig[] => names.map((name) => ({ name }));

const payments = plain(Key.PaymentsInitiated, Key.PaymentsSuccessfully, Key.PaymentsFailed);
const maintenance = plain(
  Key.MaintenanceNewRequest,
  Key.MaintenanceStatusChanges,
  Key.MaintenanceRequestMessage,
  Key.MaintenanceRequestResolved,
);

/** By role, in the order of the page. */
export const notificationConfigs: Readonly<Record<Exclude<Portal, 'staff'>, readonly NotificationGroupConfig[]>> = {
  landlord: [
    { name: Key.Security },
    { name: Key.Leads, frequencies: often, ...toEdit(PermissionSection.Leads) },
    { name: Key.Communication, permission: { section: PermissionSection.Messages, action: EditBoth } },
    { name: Key.ApplicationReceived, frequencies: often, ...toEdit(PermissionSection.Applications) },
    { name: Key.Payments, subGroups: payments, ...toEdit(PermissionSection.Payments) },
    { name: Key.TasksAssigned },
    { name: Key.Connection, ...toEdit(PermissionSection.Contacts) },
    { name: Key.Equipments, ...toEdit(PermissionSection.Properties) },
    { name: Key.ListingInquiries, ...toEdit(PermissionSection.Properties) },
    {
      name: Key.Screening,
      subGroups: plain(Key.ScreeningRequestSent, Key.ScreeningRequestCanceled, Key.ScreeningReportReady),
      ...toEdit(PermissionSection.Applications),
    },
    {
      name: Key.Invoices,
      subGroups: plain(Key.InvoicesPosted, Key.InvoicesDue, Key.InvoicesOverdue),
      ...toEdit(PermissionSection.AccountingSettings),
    },
    {
      name: Key.Lease,
      subGroups: [
        { name: Key.LeaseExpired, frequencies: expirationReminder, usualDays: [0, 30] },
        { name: Key.LeaseInsurance, frequencies: insuranceReminder, usualDays: [7] },
        { name: Key.LeaseInsuranceExpired, frequencies: insuranceReminder, usualDays: [0] },
        { name: Key.LeaseSigned },
      ],
      ...toEdit(PermissionSection.Leases),
    },
    { name: Key.Maintenance, subGroups: maintenance, ...toEdit(PermissionSection.Workorders) },
    { name: Key.Marketing },
  ],
  professional: [
    { name: Key.Security },
    { name: Key.Communication },
    { name: Key.JobLead, frequencies: often },
    { name: Key.Payments, subGroups: payments },
    { name: Key.Maintenance, subGroups: [...maintenance, { name: Key.MaintenanceNewInvoice }] },
    { name: Key.Marketing },
  ],
  tenant: [
    ...plain(Key.Security, Key.NewMatches, Key.Communication, Key.Application, Key.Listings),
    { name: Key.Payments, subGroups: [...payments, ...plain(Key.PaymentsAutopayChanged, Key.PaymentsAutopayInitiated)] },
    { name: Key.Invoices, subGroups: plain(Key.InvoicesPosted, Key.InvoicesDue, Key.InvoicesOverdue, Key.InvoicesLateFeePosted) },
    {
      name: Key.Lease,
      subGroups: [
        ...plain(Key.LeaseShared, Key.LeaseSignatureInsuranceRequired),
        { name: Key.LeaseInsuranceExpired, frequencies: insuranceReminder, usualDays: [1, 7, 30] },
        { name: Key.LeaseRentChanged, frequencies: rentChangeReminder, usualDays: [5] },
      ],
    },
    { name: Key.Maintenance, subGroups: maintenance },
    { name: Key.Marketing },
  ],
  owner: [
    { name: Key.Security },
    { name: Key.Communication },
    { name: Key.Payments, subGroups: payments },
    { name: Key.BidsApproval },
    { name: Key.Marketing },
  ],
};
