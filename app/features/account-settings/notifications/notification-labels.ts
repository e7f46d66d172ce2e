/*
 * Holds the translated titles and descriptions of notification groups, and the names of the ways
 * to be told. One table has shared texts, a second has those of tenants, and the two are merged
 * into one that covers all keys. labelOf is the way in: for tenants it tries their table first,
 * and otherwise it reads the merged one. The texts are built as the module loads, so translations
 * have to be in place before that.
 */
import type { Portal } from '@app/core/portals/portal';
import type { NotificationAction } from '../api/notification-preferences';
import { NotificationGroupKey as Key } from '../api/notification-group-key';

/**
 * The store spreads it over groups and subjects, so a new field here lands on both.
 */
export interface GroupLabel {
  readonly title: string;
  /**
   * Many entries have a title alone, so readers must cope with undefined.
   */
  readonly description?: string;
}

/**
 * Partial, as neither table has to cover all keys by itself.
 */
type Labels = Partial<Record<Key, GroupLabel>>;

/**
 * The record type asks for a label for each action, so a new action does not compile until it has
 * one here.
 */
export const notificationActionTypeI18n: Record<NotificationAction, string> = {
  email: $localize`Email`,
  sms: $localize`Text message`,
  push: $localize`Push`,
};

/**
 * For entries with both texts; those with a title alone are written as plain objects.
 */
const group = (title: string, description: string): GroupLabel => ({ title, description });

/** What most roles read. */
const common = {
  [Key.Security]: group($localize`Security`, $localize`Notification about all Login activity.`),
  [Key.Communication]: group($localize`Communication`, $localize`Notification about new messages.`),
  [Key.Payments]: group($localize`Online Payments`, $localize`Notification about online payments made.`),
  [Key.PaymentsInitiated]: { title: $localize`Notify when online payment is initiated` },
  [Key.PaymentsSuccessfully]: { title: $localize`Notify when online payment is successfully cleared` },
  [Key.PaymentsFailed]: { title: $localize`Notify when online payment is failed` },
  [Key.PaymentsAutopayChanged]: { title: $localize`Notify when auto pay activated/deactivated` },
  [Key.PaymentsAutopayInitiated]: { title: $localize`Notify a day before auto pay initiated` },
  [Key.Invoices]: group($localize`Invoices`, $localize`Notification about property and general invoices.`),
  [Key.InvoicesPosted]: { title: $localize`Notify when invoice is posted` },
  [Key.InvoicesDue]: { title: $localize`Notify when rent invoice is due` },
  [Key.InvoicesOverdue]: { title: $localize`Notify when rent invoice is overdue` },
  [Key.InvoicesLateFeePosted]: { title: $localize`Notify when late fee is posted` },
  [Key.Maintenance]: group($localize`Maintenance Requests`, $localize`Notifications about request updates.`),
  [Key.MaintenanceNewRequest]: { title: $localize`Notify about new request` },
  [Key.MaintenanceStatusChanges]: { title: $localize`Notify about status changes` },
  [Key.MaintenanceRequestMessage]: { title: $localize`Notify about request message` },
  [Key.MaintenanceRequestResolved]: { title: $localize`Notify about request resolved` },
  [Key.MaintenanceNewInvoice]: { title: $localize`Notify about new invoice` },
  [Key.Marketing]: group($localize`Tips and Offers`, $localize`Text messages with promos, feature updates, and recommendations.`),
  // Of landlords.
  [Key.Leads]: group($localize`Leads`, $localize`People who ask about your listings.`),
  [Key.ApplicationReceived]: group($localize`Application received`, $localize`Somebody applies for one of your homes.`),
  [Key.TasksAssigned]: group($localize`Tasks assigned`, $localize`Somebody gives you a task.`),
  [Key.Connection]: group($localize`Connection`, $localize`Contacts who accept, decline or ask to connect.`),
  [Key.Equipments]: group($localize`Equipment`, $localize`Warranties and services that are about to end.`),
  [Key.ListingInquiries]: group($localize`Listing inquiries`, $localize`Questions about homes that you offer.`),
  [Key.Screening]: group($localize`Screening`, $localize`Reports about people who want to rent.`),
  [Key.ScreeningRequestSent]: { title: $localize`Notify when screening request is sent` },
  [Key.ScreeningRequestCanceled]: { title: $localize`Notify when screening request is canceled` },
  [Key.ScreeningReportReady]: { title: $localize`Notify when screening report is ready` },
  [Key.Lease]: group($localize`Lease`, $localize`Ends, signatures and insurance.`),
  [Key.LeaseExpired]: { title: $localize`Notify when lease expires` },
  [Key.LeaseInsurance]: { title: $localize`Notify when renters insurance is about to expire` },
  [Key.LeaseInsuranceExpired]: { title: $localize`Notify when renters insurance expired` },
  [Key.LeaseSigned]: { title: $localize`Notify when lease is signed` },
  // Of service pros and owners.
  [Key.JobLead]: group($localize`Job leads`, $localize`New requests of landlords nearby.`),
  [Key.BidsApproval]: group($localize`Approvals`, $localize`Repairs and bids that wait for your decision.`),
} satisfies Labels;

/**
 * Keys that common lacks are required here, the rest is optional. That works because common is
 * checked with satisfies and keeps its exact keys. With Labels as its declared type, keyof would
 * yield all keys, nothing would be required here, and the merge below could not prove that it is
 * complete.
 */
const ofTenants: Labels & Record<Exclude<Key, keyof typeof common>, GroupLabel> = {
  [Key.NewMatches]: group($localize`New Matches`, $localize`Daily notification about new listings matching your search criteria.`),
  [Key.Application]: group($localize`Application`, $localize`Notifications when your landlord updates an application status.`),
  [Key.Listings]: group($localize`Listings`, $localize`Notifications regarding changes to favorited and invited listings.`),
  [Key.Lease]: group($localize`Lease`, $localize`Notifications about lease updates, notices, and insurance.`),
  [Key.LeaseShared]: { title: $localize`Notify when lease is shared` },
  [Key.LeaseSignatureInsuranceRequired]: { title: $localize`Notify when signature/insurance required` },
  [Key.LeaseRentChanged]: { title: $localize`Notify when rent increased/decreased` },
};

/**
 * common comes last and wins where both have a key. Lease is in both, so its entry here is the
 * text about ends, signatures and insurance, not the one for tenants.
 */
const labels: Readonly<Record<Key, GroupLabel>> = { ...ofTenants, ...common };

/**
 * For a tenant, Lease gives the tenant text, while Security is missing from ofTenants and falls
 * through to labels. For another portal or undefined, the first part is false and labels answers;
 * NewMatches then still has its tenant text, as common does not define it.
 */
export const labelOf = (portal: Portal | undefined, name: Key): GroupLabel => (portal === 'tenant' && ofTenants[name]) || labels[name];
