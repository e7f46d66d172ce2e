/*
 * Turns rows that other features have seeded into sample feed items for one landlord account. Each
 * builder takes the store and an account id, picks rows that fit, and shares the details made of
 * them among several tuples of type, details, text and section. Names, amounts and days are
 * written as finished texts here, because details are shown as they are. Nothing is stored by
 * these functions: they only read the store and hand back lists, so the rows they look for have to
 * be seeded before they are called.
 */
import { FeedType } from '@app/features/feed/api/feed-type';
import { MaintenanceStatus } from '@app/features/maintenance/api/maintenance-terms';
import { ScreeningStatus } from '@app/features/screening/api/screening-request';
import type { SeededRows } from '../../core/seeded-rows';
import { userTable } from '../../core/user';
import { recurringTable, transactionTable } from '../accounting/rows';
import { aboutApplication } from '../applications/application-news';
import { applications } from '../applications/applications';
import { clients } from '../contacts/clients';
import { nameOf } from '../contacts/name-of';
import { equipment } from '../equipment/equipment';
import { leads } from '../leads/leads';
import { aboutTenancy } from '../leases/lease-news';
import { leaseRoommates, leases } from '../leases/leases';
import { listings } from '../listings/listings';
import { aboutFor } from '../maintenance/request-news';
import { requests } from '../maintenance/requests';
import { threads } from '../messenger/threads';
import { fullAddress, homeOf, properties } from '../properties/properties';
import { aboutScreening } from '../screenings/screening-news';
import { screeningRequests } from '../screenings/requests';
import { askingId } from './askers.seeds';
import type { SeededItem } from './seeded-feed';
import { accountName, asMarkup, dayText, moneyText } from './texts';

/**
 * Holds the third place of a tuple open, so that the section can still follow in the fourth.
 */
const none = undefined;

/**
 * Needs an account with at least one tenant among its contacts who is related to a user. Without
 * one, reading the id of the contact throws and no feed is built.
 */
export function peopleItems(store: SeededRows, accountId: number): SeededItem[] {
  const section = 'contacts';
  const client = store.by(clients, 'accountId', accountId).find(({ relation_id, role }) => relation_id && role === 'tenant')!;
  const name = nameOf(client);
  // One contact stands in several roles at once, because the types below read different keys for
  // the same person. By default the account is the sender and the contact the receiver.
  const person = {
    invite_id: client.id,
    connection_user_type: client.role,
    user_type: client.role,
    user_name: name,
    client_name: name,
    senderFullName: accountName(accountId, store),
    receiverFullName: name,
    property_info: 'Oak House',
  };
  // The index picks one of the account's askers by way of askingId. It belongs together with the
  // kind of user and the name beside it: 2 goes with the professional, 0 with the tenant, 1 with
  // the owner.
  const asking = (index: number, connection_user_type: string) => ({ connection_id: askingId(accountId, index), connection_user_type });
  // A new connection or share comes from the contact, so those two put the contact's name over
  // senderFullName. The spread has to stand first for the later key to win.
  return [
    [FeedType.InvitationLandlordFromProfessional, asking(2, 'professional'), 'Tessa Boyd', section],
    [FeedType.InvitationLandlordFromTenant, asking(0, 'tenant'), 'Lena Fox', section],
    [FeedType.InvitationLandlordFromOwner, asking(1, 'owner'), 'Iris Vaughn', section],
    [FeedType.InvitationAcceptConnection, person, none, section],
    [FeedType.InvitationAcceptShare, person, none, section],
    [FeedType.InvitationDeclineConnection, person, none, section],
    [FeedType.ConnectionRemoved, person, none, section],
    [FeedType.ContactRemoved, person, none, section],
    [FeedType.InvitationNewConnection, { ...person, senderFullName: name }, none, section],
    [FeedType.InvitationNewShare, { ...person, senderFullName: name }, none, section],
    [FeedType.InvitationDeclineShare, person, none, section],
  ];
}

/**
 * Works with requests whose landlord is this account, and needs at least one of them.
 */
export function workItems(store: SeededRows, accountId: number): SeededItem[] {
  const section = 'workorders';
  const own = store.all(requests).filter(({ landlord_id }) => landlord_id === accountId);
  // Prefers a new request that nobody has been given yet, as suits news of a fresh one. Where all
  // are taken or further along, the first request serves instead.
  const open = own.find(({ assignee_id, status }) => status === MaintenanceStatus.New && !assignee_id) ?? own[0]!;
  const about = { ...aboutFor(accountId, open, { store }), creator_name: 'Ethan Brooks', sender_name: 'Diego Moreno' };
  // Built on the first request whatever its status, so it may be the same one as `open`. The fixed
  // names come after the spread and replace what aboutFor says under these keys.
  const done = { ...aboutFor(accountId, own[0]!, { store }), resolver_name: 'Diego Moreno', owner_name: 'Grace Whitfield' };
  // The owner's name and the $420.00 are looked for in a mail by news-switches.spec.ts, so a
  // change here has to be made there as well.
  return [
    [FeedType.NewMaintenanceRequest, about, none, section],
    [FeedType.MaintenanceResolved, { ...done, is_for_review: true }, none, section],
    [FeedType.MaintenanceJobMessage, about, none, section],
    [FeedType.MaintenanceApprovalDecided, { ...done, is_approved: true, amount: '$420.00' }, none, section],
    [FeedType.MaintenanceJobExpired, done, none, section],
  ];
}

/**
 * Needs a lease that has been activated and whose property exists. Roommates and conversations may
 * be missing.
 */
export function leaseItems(store: SeededRows, accountId: number): SeededItem[] {
  const section = 'leases';
  const lease = store.by(leases, 'accountId', accountId).find(({ activated_on }) => activated_on)!;
  const home = store.find(properties, lease.property_id)!;
  // The contact of the first roommate goes along if the lease has one, otherwise undefined.
  const tenancy = aboutTenancy(lease, { store }, store.by(leaseRoommates, 'lease_id', lease.id)[0]?.contact_id);
  // Shared by all items about the lease itself. The new rent is written in the currency of the
  // home, not in a fixed one.
  const about = { ...tenancy, start_on: dayText(store.day(5), accountId, store), new_amount: moneyText(1650, home.currency) };
  const thread = store.by(threads, 'people', accountId)[0];
  const notice = {
    client_name: tenancy.tenantName,
    notice_title: 'Notice of entry',
    property_name: home.name,
    property_address: fullAddress(home),
    threadId: thread?.id,
    channel: 'tenant',
  };
  // The number of days and the end date are two separate texts, so 30 has to be changed in both
  // places. news-switches.spec.ts looks for “expires in 30 days”.
  return [
    [FeedType.LeaseExpire, { ...about, num_days: 30, lease_end_date: dayText(store.day(30), accountId, store) }, none, section],
    [FeedType.LeaseSign, about, none, section],
    [FeedType.NoticeSignByLandlord, notice, none, section],
    [FeedType.LeaseExpireToday, about, none, section],
    [FeedType.LeaseIncreaseRentReminder, about, none, section],
    [FeedType.LeaseIncreaseRentSuccess, about, none, section],
    [FeedType.LeaseDecreaseRentReminder, about, none, section],
    [FeedType.LeaseDecreaseRentSuccess, about, none, section],
    [FeedType.LeasePurchasedInsurance, about, none, section],
    [FeedType.LeaseAddInsurance, about, none, section],
  ];
}

/**
 * Needs a listing with a property and an application that has been sent in by a user. A lead is
 * optional: without one, lead_id and lead_name stay undefined.
 */
export function renterItems(store: SeededRows, accountId: number): SeededItem[] {
  const listing = store.by(listings, 'accountId', accountId)[0]!;
  const lead = store.by(leads, 'accountId', accountId)[0];
  const listing_name = homeOf(listing, store);
  const asked = {
    lead_id: lead?.id,
    lead_name: lead?.name,
    listing_id: listing.id,
    listing_name,
    listing_title: listing_name,
    listing_address: fullAddress(store.find(properties, listing.property_id)!),
    user_name: store.find(userTable, accountId)!.firstName,
    count: 3,
  };
  // An application without a user won't do, since the tenant's name is read from the user's
  // account in the next step.
  const application = store.by(applications, 'accountId', accountId).find(({ submitted_at, user_id }) => submitted_at && user_id)!;
  const applicant = { ...aboutApplication(application, { store }), tenant_name: accountName(application.user_id, store) };
  const reports = store.by(screeningRequests, 'accountId', accountId);
  // Finds a report for an item by status. If no report has one of the statuses, the first report
  // of the account stands in, so an item may speak of a report in another state. With no reports
  // at all the item gets no details. Given InProcess and Created, it takes whichever report comes
  // first in the store, not the status named first.
  const screened = (...statuses: ScreeningStatus[]) => {
    const found = reports.find(({ status }) => statuses.includes(status)) ?? reports[0];
    return found && aboutScreening(found, { store });
  };
  const { AutoCanceled, Declined, IdRequired, InProcess, NotFound, Ready, RequestedTenant, Suspended, WaitingSubmit } = ScreeningStatus;
  const section = 'leads';
  // The section matters for more than sorting: hideNames covers contacts only in accounting,
  // leases and payments. Applicants and leads therefore keep their names here, while homes are
  // still hidden from members who may not view properties.
  return [
    [FeedType.TourRequest, asked, none, section],
    [FeedType.NewApplication, applicant, none, 'applications'],
    [FeedType.ScreeningCompleted, screened(Ready), none, 'applications'],
    [FeedType.ListingQuestion, asked, none, section],
    [FeedType.ContactForm, asked, none, section],
    [FeedType.ListingLead, asked, none, section],
    [FeedType.NewLead, asked, none, section],
    [FeedType.MatchingLeads, asked, none, section],
    [FeedType.PremiumLeadFound, asked, none, section],
    [FeedType.PremiumLeadsMatches, asked, none, section],
    [FeedType.ListingExpired, asked, none, 'listings'],
    [FeedType.ScreeningLandlordRequested, screened(RequestedTenant), none, 'applications'],
    [FeedType.ScreeningRequestInfo, screened(WaitingSubmit), none, 'applications'],
    [FeedType.ScreeningInProgress, screened(InProcess, ScreeningStatus.Created), none, 'applications'],
    [FeedType.ScreeningSuspended, screened(Suspended), none, 'applications'],
    [FeedType.ScreeningIdRequired, screened(IdRequired), none, 'applications'],
    [FeedType.ScreeningNotFound, screened(NotFound), none, 'applications'],
    [FeedType.ScreeningRequestCanceled, screened(Declined), none, 'applications'],
    [FeedType.ScreeningRequestAutoCanceled, screened(AutoCanceled), none, 'applications'],
  ];
}

/**
 * Needs a request of the account for the service pro's bill. The invoice and the recurring row may
 * be missing, which leaves their ids undefined.
 */
export function bookItems(store: SeededRows, accountId: number): SeededItem[] {
  const section = 'accounting';
  const invoice = store.by(transactionTable, 'accountId', accountId)[0];
  const request = store.all(requests).find(({ landlord_id }) => landlord_id === accountId)!;
  const { maintenance_request_id, maintenance_request_number } = aboutFor(accountId, request, { store });
  // Both client_name and `property` are keys that hideNames overwrites in this section. A name
  // under another key would reach members whose pages hide it.
  const billed = {
    amount: '$85.00',
    category_name: 'Repairs',
    client_name: 'Diego Moreno',
    order_id: maintenance_request_number,
    maintenance_request_id,
    property: asMarkup(homeOf(request, store)),
  };
  const last = { amount: '$1,650.00', category: 'Rent', payer_name: 'Ethan Brooks' };
  return [
    [FeedType.InvoiceRemindLandlordForDue, { number: 3 }, none, section],
    [FeedType.InvoiceRemindLandlordForOverdue, { number: 1 }, none, section],
    [FeedType.InvoiceRemindLandlordInvoicesPosted, { number: 12 }, none, section],
    [FeedType.TransactionCreatedByProfessional, billed, none, section],
    [
      FeedType.TransactionPaymentTransferred,
      { description: 'Management fee $160.00', source: '•••• 6789', destination: '•••• 1116', transaction_id: invoice?.id },
      none,
      section,
    ],
    [
      FeedType.TransactionRecurringLastInvoicePosted,
      { ...last, recurring_id: store.by(recurringTable, 'accountId', accountId)[0]?.id },
      none,
      section,
    ],
  ];
}

/**
 * Nothing is required here: an account without homes or equipment still gets all items, with
 * undefined ids and names.
 */
export function homeItems(store: SeededRows, accountId: number): SeededItem[] {
  const section = 'properties';
  const [home] = store.by(properties, 'accountId', accountId);
  const [machine] = store.by(equipment, 'accountId', accountId);
  const at = store.find(properties, machine?.property_id);
  // has_property says whether a home was found for the equipment. Name and address are undefined
  // together when it is false.
  const warranty = {
    equipment_id: machine?.id,
    has_property: !!at,
    property_name: at?.name,
    property_address: at && fullAddress(at),
    count_days: 30,
  };
  return [
    [FeedType.EquipmentWarranty, warranty, none, section],
    [FeedType.PropertyInsuranceExpiration, { property_id: home?.id, property_name: home?.name, days: 15 }, none, section],
    [FeedType.PaidServiceRentrange, { property_info: home?.name }, none, section],
    [FeedType.DomainNameservers, none, none, 'website_settings'],
    [FeedType.DomainDnsError, none, none, 'website_settings'],
  ];
}

/**
 * A constant, as no item here depends on the account. Those about affiliates carry no section.
 */
export const serviceItems: readonly SeededItem[] = [
  [FeedType.FasterPaymentsEligible, none, none, 'payments'],
  [FeedType.FasterPaymentsApproved, none, none, 'payments'],
  [FeedType.FasterPaymentsEnabled, none, none, 'payments'],
  [FeedType.FasterPaymentsDeclined, none, none, 'payments'],
  [FeedType.FasterPaymentsDeactivated, none, none, 'payments'],
  [FeedType.AffiliateJoined],
  [FeedType.AffiliateCustomerSubscribed, { amount: '12.50' }],
  [FeedType.UserAffiliateTerminated],
  [FeedType.UserAffiliateReactivated],
];
