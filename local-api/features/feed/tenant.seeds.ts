/*
 * Fills the feed of one renting account with an example of many kinds of news. Helpers for the
 * rental, its money and the search for another home look up seeded leases, invoices, requests,
 * notices, applications and screenings, and put their ids and names into the details. The payment
 * helpers add theirs, and seededFeed dates and numbers the joined list. Many lookups assert that
 * they find something, so these items can only be made once the other features have seeded their
 * rows.
 */
import { EntityType } from '@app/core/model/entity-type';
import { AutopayStopReason } from '@app/features/feed/api/autopay-stop-reason';
import { FeedType } from '@app/features/feed/api/feed-type';
import { SignatureStatus } from '@app/features/leases/api/lease-agreement';
import { ListingStatus } from '@app/features/listings/api/listing-terms';
import { ScreeningStatus } from '@app/features/screening/api/screening-request';
import { seeds } from '../../core/feature';
import type { SeededRows } from '../../core/seeded-rows';
import { feedTable } from '../../core/tables';
import { autopayTable, recurringTable, transactionTable } from '../accounting/rows';
import { invoiceText } from '../accounting/invoice-news';
import { aboutApplication } from '../applications/application-news';
import { applications } from '../applications/applications';
import { aboutLease } from '../leases/lease-news';
import { leases } from '../leases/leases';
import { listings } from '../listings/listings';
import { aboutFor } from '../maintenance/request-news';
import { requests } from '../maintenance/requests';
import { notices } from '../notices/notices';
import { fullAddress, homeOf, properties } from '../properties/properties';
import { aboutScreening } from '../screenings/screening-news';
import { screeningRequests } from '../screenings/requests';
import { askedId } from './askers.seeds';
import { accountItems, paymentItems } from './payment-items';
import { type SeededItem, seededFeed } from './seeded-feed';
import { accountName, moneyText } from './texts';

/**
 * The reader of this feed, and also the key by which notices, applications and screenings are
 * looked up.
 */
const ETHAN = 4;
const [OLIVIA, MARCUS] = [1, 2];
/**
 * The id of a lease, under which its invoices and recurring rows are found as well.
 */
const OAK_HOUSE = 10_101;
/** He moves there soon. */
const NEXT_HOME = 90_011;

/** What has to do with the home that he rents. */
function rentalItems(store: SeededRows): SeededItem[] {
  // Has to exist, since most of the items below take their details from it.
  const lease = store.find(leases, OAK_HOUSE)!;
  const about = aboutLease(lease, { store });
  const offer = { ...about, button_url: 'https://insurer.test' };
  // The request must list both the tenant and the landlord among its accounts, because the item
  // about it names the landlord as the one who resolved it.
  const request = store.all(requests).find(({ accounts }) => accounts.includes(ETHAN) && accounts.includes(MARCUS))!;
  // A null status stands for any, so the second search takes the tenant's first notice whatever
  // its state. If that one is pending, both items tell of the same notice.
  const [toSign, toRead] = [SignatureStatus.Pending, null].map((status) =>
    store.all(notices).find((notice) => notice.receiver_id === ETHAN && (status ? notice.status === status : true)),
  );
  // Passes undefined on when no notice was found. The item then remains, with empty details,
  // instead of failing on found.id.
  const notice = (found: typeof toSign) =>
    found && {
      notice_id: found.id,
      threadId: found.accountId,
      notice_title: found.name,
      landlord_name: accountName(found.accountId, store),
    };
  // The order here is the order in the feed: what stands higher is dated later, and these items
  // come before the ones about money.
  return [
    [FeedType.TenantConnectionRequest, { connection_id: askedId(ETHAN), senderFullName: 'Paul Winter' }],
    [FeedType.NoticeSignByTenant, notice(toSign)],
    [FeedType.LeaseAgreementSign, about],
    [FeedType.InsuranceExpiring, { ...offer, count_days: 7 }],
    [FeedType.TenantMaintenanceResolved, { ...aboutFor(ETHAN, request, { store }), resolver_name: accountName(MARCUS, store) }],
    [FeedType.Notice, notice(toRead)],
    [FeedType.BoardPost, { post_title: 'Recycling days', property_address: 'at Maple Court' }],
    [FeedType.BoardPostComment, { post_title: 'Recycling days' }],
    [FeedType.BoardComment, { post_title: 'Bicycle cellar' }],
    [FeedType.MoversOffer, aboutLease(store.find(leases, NEXT_HOME) ?? lease, { store }), 'Ethan'],
    [FeedType.InsuranceOffer, offer],
    [FeedType.LeaseInsuranceRequired, about],
    [FeedType.LeaseAgreementShared, about],
    [FeedType.LeaseShared, about],
  ];
}

/**
 * All items speak of the same landlord and lease; the counts of 2 and 3 are fixed and not taken
 * from stored invoices.
 */
function moneyItems(store: SeededRows): SeededItem[] {
  const landlord_name = accountName(MARCUS, store);
  // The first invoice of the lease supplies the amount, the currency and the description, so at
  // least one has to be seeded for it.
  const invoice = store.by(transactionTable, 'lease_id', OAK_HOUSE)[0]!;
  const request = store.all(requests).find(({ accounts }) => accounts.includes(ETHAN) && accounts.includes(MARCUS))!;
  const { maintenance_request_id } = aboutFor(ETHAN, request, { store });
  const property_name = store.find(properties, store.find(leases, OAK_HOUSE)!.property_id)!.name;
  // An autopay row takes precedence; without one, the first recurring row of the lease gives the
  // id. One of the two must be there, as three items link to it.
  const recurring_id = (store.all(autopayTable)[0]?.recurring_id ?? store.by(recurringTable, 'lease_id', OAK_HOUSE)[0]?.id)!;
  const ofLease = { item_id: OAK_HOUSE, item_category: EntityType.PropertyUnitLease };
  const ofRequest = { item_id: maintenance_request_id, item_category: EntityType.Workorder };
  return [
    [FeedType.TenantInvoice, { ...ofLease, landlord_name, amount: moneyText(invoice.amount, invoice.currency) }],
    [FeedType.TenantInvoicesFromLandlord, { count: 3, landlord_name }],
    [FeedType.TenantPropertyInvoices, { count: 2, landlord_name, property_name }],
    [FeedType.TenantMaintenanceInvoice, { ...ofRequest, landlord_name, property_name, description: invoiceText(invoice, { store }) }],
    [FeedType.PaymentSetup],
    [FeedType.TenantAutopayNotInitiated, { recurring_id }],
    [FeedType.TenantAutopayLimit, { recurring_id }],
    [FeedType.TenantAutopayStopped, { recurring_id, reason: AutopayStopReason.TenantBankAccountRemoved }],
  ];
}

/** What comes of looking for another one. */
function renterItems(store: SeededRows): SeededItem[] {
  // Drafts have no submitted_at and are passed over, so the tenant needs at least one application
  // that was sent.
  const application = store.by(applications, 'user_id', ETHAN).find(({ submitted_at }) => submitted_at)!;
  const applied = aboutApplication(application, { store });
  // Only a listing that is still listed will do, as the items present it as a home to look at.
  const listing = store.by(listings, 'accountId', OLIVIA).find(({ status }) => status === ListingStatus.Listed)!;
  const address = `${homeOf(listing, store)}, ${fullAddress(store.find(properties, listing.property_id)!)}`;
  const home = { home_id: listing.id, listing_address: address };
  const own = store.by(screeningRequests, 'user_id', ETHAN);
  // Makes one set of details for a screening that waits for the tenant and one for a finished one.
  const [waiting, ready] = [ScreeningStatus.RequestedTenant, ScreeningStatus.Ready].map((status) => {
    // Falls back to the tenant's first screening when none has the wanted status, so both sets can
    // describe the same request.
    const request = own.find((each) => each.status === status) ?? own[0]!;
    return aboutScreening(request, { store }, true);
  });
  return [
    [FeedType.ScreeningLandlordRequested, waiting],
    [FeedType.ApplicationFeeRequest, applied],
    [FeedType.ApplyInvitation, { landlord_name: accountName(OLIVIA, store) }],
    [FeedType.ApplicationInfoRequest, { ...applied, request_sections: ['Pets', 'Income'] }],
    [FeedType.ListingMatches, { count_new_matched: 4 }],
    [FeedType.FavoriteListingUpdated, home],
    [FeedType.InvitedListingUpdated, home],
    [FeedType.SearchPreferencesSaved],
    [FeedType.RenterProfileUpdated],
    [FeedType.TenantProfileDeactivated],
    [FeedType.ScreeningRemindRequest, waiting],
    [FeedType.ScreeningRequestInfo, waiting],
    [FeedType.ScreeningCompleted, ready],
    [FeedType.ScreeningInProgress, ready],
    [FeedType.ScreeningSuspended, ready],
    [FeedType.ScreeningIdRequired, ready],
    [FeedType.ScreeningNotFound, ready],
    [FeedType.ScreeningRequestCanceled, ready],
  ];
}

/**
 * The items are made in a callback, which seededFeed runs only if all the tables it checks hold
 * rows; otherwise the lookups above would fail on empty tables. The 59 items get the ids 59 down
 * to 1, within the range given here, and the last in the list is the oldest.
 */
export const tenantFeedSeeds = seeds(feedTable, [1, 199], (seeded) =>
  seededFeed(seeded, 0, { accountId: ETHAN }, () => [
    ...rentalItems(seeded),
    ...moneyItems(seeded),
    ...renterItems(seeded),
    ...accountItems(seeded, ETHAN),
    ...paymentItems(seeded, ETHAN),
  ]),
);
