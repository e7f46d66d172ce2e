/*
 * Gives, for a portal and a kind of feed item, the notification key that decides on mailing it. A
 * lookup goes by portal first and by kind second, as the same kind can hang on different keys:
 * ScreeningRequestCanceled leads to a key of its own for a landlord, but to Key.Application for a
 * tenant. The tables shared by the portals are spread in first and a portal's own entries follow,
 * so an own entry for the same kind would win over a shared one. Staff is excluded by the type, so
 * code that starts from a portal has to rule it out before it looks anything up.
 */
import type { Portal } from '@app/core/portals/portal';
import { NotificationGroupKey as Key } from '@app/features/account-settings/api/notification-group-key';
import { FeedType } from '@app/features/feed/api/feed-type';

/**
 * Partial lets a table leave kinds out, so a lookup can give undefined, and that means "no switch"
 * rather than an error. The compiler rejects a key that is not a FeedType, but doesn't report a
 * kind that has no entry: a newly added kind compiles without one and stays unmailed until it is
 * listed for the portal concerned. Several kinds may share one key.
 */
type Switches = Partial<Record<FeedType, Key>>;

/**
 * Spread into all four portals, so a change here reaches each of them; one that needs another key
 * must set it after the spread. Both sides of a transfer stand together, and an entry matters only
 * where a reader's feed holds that kind. Cancelled online payments go with the failed ones. One
 * transfer can pass through two switches: for its sender, the created step asks
 * Key.PaymentsInitiated and the succeeded step asks Key.PaymentsSuccessfully, so turning off the
 * first still leaves the second.
 */
const ofPayments: Switches = {
  [FeedType.PaymentAccountRestrictedSoon]: Key.Payments,
  [FeedType.PaymentAccountTransferCreatedRecipient]: Key.PaymentsInitiated,
  [FeedType.PaymentAccountTransferCreatedSender]: Key.PaymentsInitiated,
  [FeedType.PaymentAccountPayoutPaid]: Key.PaymentsSuccessfully,
  [FeedType.PaymentAccountTransferSucceededSender]: Key.PaymentsSuccessfully,
  [FeedType.TransactionPaymentOnlineCreated]: Key.PaymentsSuccessfully,
  [FeedType.TransactionPaymentOnlineCreatedGeneral]: Key.PaymentsSuccessfully,
  [FeedType.PaymentAccountPayoutFailed]: Key.PaymentsFailed,
  [FeedType.PaymentAccountTransferFailedRecipient]: Key.PaymentsFailed,
  [FeedType.PaymentAccountTransferFailedSender]: Key.PaymentsFailed,
  [FeedType.TransactionPaymentOnlineFailed]: Key.PaymentsFailed,
  [FeedType.TransactionPaymentOnlineFailedGeneral]: Key.PaymentsFailed,
  [FeedType.TransactionPaymentOnlineCancelledGeneral]: Key.PaymentsFailed,
  [FeedType.TransactionPaymentOnlineCancelledPayee]: Key.PaymentsFailed,
  [FeedType.TransactionPaymentOnlineCancelledPayer]: Key.PaymentsFailed,
};

/** To whoever has done it, too: they have it in writing. */
export const confirmed: readonly FeedType[] = [FeedType.PaymentAccountTransferCreatedSender];

/** What sells or recommends something: it is a text message, or nothing. */
const offers: Switches = {
  [FeedType.SponsoredFeed]: Key.Marketing,
  [FeedType.SystemFeed]: Key.Marketing,
};

/**
 * The switch of "Notifications" that decides whether an item of the feed is mailed to its readers too. A kind without one isn't: it can
 * wait, or it has an e-mail of its own that says more.
 */
export const newsSwitches: Readonly<Record<Exclude<Portal, 'staff'>, Switches>> = {
  landlord: {
    ...ofPayments,
    ...offers,
    [FeedType.MatchingLeads]: Key.Leads,
    [FeedType.PremiumLeadFound]: Key.Leads,
    [FeedType.PremiumLeadsMatches]: Key.Leads,
    [FeedType.NewApplication]: Key.ApplicationReceived,
    [FeedType.ContactRemoved]: Key.Connection,
    [FeedType.InvitationAcceptConnection]: Key.Connection,
    [FeedType.InvitationDeclineConnection]: Key.Connection,
    [FeedType.InvitationAcceptShare]: Key.Connection,
    [FeedType.InvitationDeclineShare]: Key.Connection,
    [FeedType.InvitationLandlordFromOwner]: Key.Connection,
    [FeedType.InvitationLandlordFromProfessional]: Key.Connection,
    [FeedType.InvitationLandlordFromTenant]: Key.Connection,
    [FeedType.EquipmentWarranty]: Key.Equipments,
    [FeedType.ScreeningLandlordRequested]: Key.ScreeningRequestSent,
    [FeedType.ScreeningRequestCanceled]: Key.ScreeningRequestCanceled,
    [FeedType.ScreeningRequestAutoCanceled]: Key.ScreeningRequestCanceled,
    [FeedType.TransactionCreatedByProfessional]: Key.InvoicesPosted,
    [FeedType.TransactionRecurringLastInvoicePosted]: Key.InvoicesPosted,
    [FeedType.InvoiceRemindLandlordInvoicesPosted]: Key.InvoicesPosted,
    [FeedType.InvoiceRemindLandlordForDue]: Key.InvoicesDue,
    [FeedType.InvoiceRemindLandlordForOverdue]: Key.InvoicesOverdue,
    [FeedType.LeaseExpire]: Key.LeaseExpired,
    [FeedType.LeaseExpireToday]: Key.LeaseExpired,
    [FeedType.NewMaintenanceRequest]: Key.MaintenanceNewRequest,
    [FeedType.MaintenanceApprovalDecided]: Key.MaintenanceStatusChanges,
    [FeedType.MaintenanceJobExpired]: Key.MaintenanceStatusChanges,
    [FeedType.MaintenanceResolved]: Key.MaintenanceRequestResolved,
  },
  tenant: {
    ...ofPayments,
    ...offers,
    [FeedType.ListingMatches]: Key.NewMatches,
    [FeedType.ScreeningRequestCanceled]: Key.Application,
    [FeedType.ScreeningRemindRequest]: Key.Application,
    [FeedType.ScreeningSuspended]: Key.Application,
    [FeedType.FavoriteListingUpdated]: Key.Listings,
    [FeedType.InvitedListingUpdated]: Key.Listings,
    [FeedType.TenantAutopayNotInitiated]: Key.PaymentsAutopayInitiated,
    [FeedType.TenantAutopayStopped]: Key.PaymentsAutopayChanged,
    [FeedType.TenantInvoice]: Key.InvoicesPosted,
    [FeedType.TenantInvoicesFromLandlord]: Key.InvoicesPosted,
    [FeedType.TenantMaintenanceInvoice]: Key.InvoicesPosted,
    [FeedType.TenantPropertyInvoices]: Key.InvoicesPosted,
    [FeedType.LeaseShared]: Key.LeaseShared,
    [FeedType.LeaseInsuranceRequired]: Key.LeaseSignatureInsuranceRequired,
    [FeedType.InsuranceExpiring]: Key.LeaseInsuranceExpired,
    [FeedType.TenantMaintenanceResolved]: Key.MaintenanceRequestResolved,
    [FeedType.InsuranceOffer]: Key.Marketing,
    [FeedType.MoversOffer]: Key.Marketing,
    [FeedType.PaymentSetup]: Key.Marketing,
  },
  professional: {
    ...ofPayments,
    ...offers,
    [FeedType.NewJob]: Key.JobLead,
    [FeedType.NewMaintenanceRequest]: Key.MaintenanceNewRequest,
  },
  owner: { ...ofPayments, ...offers },
};
