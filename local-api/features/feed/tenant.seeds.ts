import { FeedType } from '@app/features/feed/api/feed-type';
import { ScreeningPackageType } from '@app/features/screening/api/screening-package-type';
import { ScreeningStatus } from '@app/features/screening/api/screening-request';
import { seeds } from '../../core/feature';
import { feedTable } from '../../core/tables';

const ETHAN = 4;
const [marcus, olivia] = ['Reed Property Management', 'Olivia Bennett'];
const lease = { lease_id: 10_101, lease_number: '1101', landlord_name: marcus, property_info: 'Oak House' };
const application = { application_id: 3, property_info: 'Maple Court, 4A', landlord_name: olivia, landlord_full_name: olivia };
const screening = { ...application, screening_id: 101, package_name: 'Premium', landlord_mode: 'Landlord', canceler_name: olivia };
const payment = { transaction_id: 1003, description: 'Standard rent $2,650.00', client_name: marcus, sender_name: marcus, type: 'from' };
const ofHome = { ...payment, property_name: 'Oak House' };
const listing = { listing_address: '1200 Lakeside Drive, Austin', url: 'https://homes.test/lakeside' };
const account = { sender_full_name: marcus, recipient_full_name: marcus, amount: '$2,650.00', transaction_id: 1003 };

/** Each kind once, the newest first. */
const items: readonly (readonly [FeedType, object?, name?: string])[] = [
  [FeedType.NoticeSignByTenant, { notice_id: 3, notice_title: 'Notice of entry', landlord_name: olivia }],
  [FeedType.LeaseAgreementSign, lease],
  [FeedType.TenantInvoice, { amount: '$2,650.00', landlord_name: marcus, item_id: 10_101, item_category: 'PropertyUnitLease' }],
  [
    FeedType.ScreeningLandlordRequested,
    {
      ...screening,
      screening_status: ScreeningStatus.RequestedTenant,
      screening_package_type: ScreeningPackageType.RentPrepPro,
    },
  ],
  [FeedType.PaymentAccountTransferFailedSender, account],
  [FeedType.ApplicationFeeRequest, application],
  [FeedType.InsuranceExpiring, { ...lease, count_days: 7, button_url: 'https://insurer.test' }],
  [
    FeedType.TenantMaintenanceResolved,
    { resolver_name: marcus, maintenance_request_number: 1201, has_property: true, property_info: 'Oak House' },
  ],
  [FeedType.Notice, { threadId: 2, notice_title: 'Water shut-off', landlord_name: marcus }],
  [FeedType.TenantInvoicesFromLandlord, { count: 3, landlord_name: marcus }],
  [FeedType.TenantPropertyInvoices, { count: 2, landlord_name: marcus, property_name: 'Oak House' }],
  [
    FeedType.TenantMaintenanceInvoice,
    { description: 'Repair $85.00', landlord_name: marcus, property_name: 'Oak House', item_id: 1201, item_category: 'Workorder' },
  ],
  [FeedType.NewFeedbackFromSupport, { id: 1 }],
  [FeedType.SystemFeed, { text: 'On Sunday from 2 to 3 a.m. the service pauses for an update.' }, 'A short pause on Sunday'],
  [
    FeedType.SponsoredFeed,
    { text: 'New curtains for a new home: 20% off until January.', url: 'https://curtains.test' },
    'A new look for your windows',
  ],
  [FeedType.BoardPost, { post_title: 'Recycling days', property_address: 'at Maple Court' }],
  [FeedType.BoardPostComment, { post_title: 'Recycling days' }],
  [FeedType.BoardComment, { post_title: 'Bicycle cellar' }],
  [FeedType.ApplyInvitation, { landlord_name: olivia }],
  [FeedType.ApplicationInfoRequest, { ...application, request_sections: ['Pets', 'Income'] }],
  [FeedType.ListingMatches, { count_new_matched: 4 }],
  [FeedType.FavoriteListingUpdated, listing],
  [FeedType.InvitedListingUpdated, listing],
  [FeedType.SearchPreferencesSaved],
  [FeedType.RenterProfileUpdated],
  [FeedType.TenantProfileDeactivated],
  [FeedType.ScreeningRequestInfo, screening],
  [FeedType.ScreeningInProgress, screening],
  [FeedType.ScreeningSuspended, screening],
  [FeedType.ScreeningCompleted, { ...screening, does_expire: true }],
  [FeedType.ScreeningIdRequired, screening],
  [FeedType.ScreeningNotFound, screening],
  [FeedType.ScreeningRequestCanceled, screening],
  [FeedType.ScreeningRemindRequest, screening],
  [FeedType.TransactionPaymentOnlineCreated, ofHome],
  [FeedType.TransactionPaymentOnlineCreatedGeneral, payment],
  [FeedType.TransactionPaymentOnlineFailed, ofHome],
  [FeedType.TransactionPaymentOnlineFailedGeneral, payment],
  [FeedType.TransactionPaymentOnlineCancelledPayee, ofHome],
  [FeedType.TransactionPaymentOnlineCancelledGeneral, payment],
  [FeedType.TransactionPaymentOnlineCancelledPayer, ofHome],
  [FeedType.PaymentSetup],
  [FeedType.PaymentAccountVerified],
  [FeedType.PaymentAccountTransferFailedRecipient, account],
  [FeedType.PaymentAccountPayoutFailed, account],
  [FeedType.PaymentAccountPayoutPaid, account],
  [FeedType.PaymentAccountTransferCreatedRecipient, account],
  [FeedType.PaymentAccountTransferCreatedSender, account],
  [FeedType.PaymentAccountTransferSucceededSender, account],
  [FeedType.PaymentAccountRestrictedSoon],
  [FeedType.TenantAutopayNotInitiated, { recurring_id: 1 }],
  [FeedType.TenantAutopayLimit, { recurring_id: 1 }],
  [FeedType.TenantAutopayStopped, { recurring_id: 1, reason: 'tt_bank_account_removed' }],
  [FeedType.MoversOffer, { ...lease, button_url: 'https://movers.test' }, 'Ethan'],
  [FeedType.InsuranceOffer, { ...lease, button_url: 'https://insurer.test' }],
  [FeedType.LeaseInsuranceRequired, lease],
  [FeedType.LeaseAgreementShared, lease],
  [FeedType.LeaseShared, lease],
  [FeedType.TenantConnectionRequest, { senderFullName: olivia, accepted_at: '2026-01-01' }],
];

/** Over two months, a third of them still to be looked at. */
export const tenantFeedSeeds = seeds(feedTable, [1, 199], (seeded) =>
  items
    .map(([type, details = {}, name = null], index) => ({
      id: items.length - index,
      accountId: ETHAN,
      user_id: ETHAN,
      section: null,
      property_id: null,
      type,
      name: name as string | null,
      details: details as Readonly<Record<string, unknown>>,
      created_at: seeded.time(-index),
      caused_by: index > items.length / 3 ? ETHAN : null,
      once: null,
    }))
    .reverse(),
);
