/*
 * Builds the figures that staff see on the page of a user, by reading and counting rows of many
 * other features. statsOf puts together what everybody has, such as messages, support and
 * payments, and adds the figures of one role. The functions for landlords, tenants, professionals
 * and owners share small counters, so the same thing is counted by the same rule for each. Nothing
 * is stored or cached here. Whether a function takes an account id or a user id matters, as the
 * two differ for members of a team.
 */
import type { Connections, KnownUser, UserStats } from '@app/back-office/users/api/user-stats';
import { UserClientRole, UserRole, UserRoleHelper } from '@app/core/user/user-role';
import { ApplicationStatusHelper } from '@app/features/applications/api/application-status';
import { ContactStatus } from '@app/features/contacts/contact/api/contact-status';
import { RentReportingStatus } from '@app/features/credit-bureaus/api/rent-reporting';
import { GroupType } from '@app/features/documents/template/api/document-template';
import { LeaseInvoicingType, LeaseStatus } from '@app/features/leases/api/lease';
import { AssigneeType } from '@app/features/contacts/contact/api/assignee';
import { paymentGatewayI18n } from '@app/features/payments/api/payment-gateway-labels';
import { FeedbackRating } from '@app/features/support/api/ticket-terms';
import type { ScreeningPackageType } from '@app/features/screening/api/screening-package-type';
import type { Call } from '../../core/call';
import { fullName, isOfHost } from '../../core/user';
import type { Row, Table } from '../../core/store';
import { millisecondsOf } from '../../core/time';
import { signers } from '../agreements/agreements';
import { type ApplicationRow, applications, standsAlone } from '../applications/applications';
import { deletedAt } from '../accounts/deletion';
import { isTaking, merchants } from '../accounts/merchants';
import { type Account, users } from '../accounts/users';
import { affiliateOf, balanceOf, referrals } from '../affiliates/affiliates';
import { clients } from '../contacts/clients';
import { templates } from '../documents/documents';
import { rentReports } from '../credit-bureaus/records';
import { creditBureaus } from '../credit-bureaus/subscriptions';
import { equipment } from '../equipment/equipment';
import { insurances } from '../leases/insurances';
import { statusOf } from '../leases/lease-status';
import { leaseRoommates, leases } from '../leases/leases';
import { listings } from '../listings/listings';
import { requests } from '../maintenance/requests';
import { messages, threads } from '../messenger/threads';
import { ownerships } from '../properties/ownership';
import { type PropertyRow, properties, units } from '../properties/properties';
import { screeningRequests } from '../screenings/requests';
import { countVendors } from '../screenings/vendors';
import { tickets } from '../support/tickets';
import { tasks } from '../tasks/tasks';
import { siteSettings, siteUrlOf } from '../websites/site-address';

/**
 * What statsOf fills in for every role is taken out, so the functions for single roles needn't
 * return it.
 */
type Figures = Omit<UserStats, 'feedbacks' | 'satisfaction' | 'messages' | 'months_registered' | 'online_payments' | 'user_info'>;
/**
 * The least a table must have to be read through `owned`.
 */
type Owned = Row & { readonly accountId: number };

const { Accepted } = ContactStatus;
const { Combined } = LeaseInvoicingType;

/** What the account looks like from outside, counted anew at each call. */
export function statsOf(call: Call, user: Account): UserStats {
  const { accountId, id, role } = user;
  // Landlords and professionals are counted by account, so a member of a team shows the figures of
  // the whole team. Tenants and owners are counted by their own id. Another role, or none, adds
  // nothing.
  const figures = UserRoleHelper.isLandlordStackRole(role)
    ? ofLandlord(call, accountId)
    : role === UserRole.Tenant
      ? ofTenant(call, id)
      : role === UserRole.Professional
        ? ofProfessional(call, accountId)
        : role === UserRole.Owner
          ? ofOwner(call, id)
          : {};
  return {
    user_info: infoOf(call, user),
    months_registered: monthsBetween(user.created_at, call.now),
    messages: messagesOf(call, user),
    ...supportOf(call, id),
    online_payments: call.store
      .by(merchants, 'userId', accountId)
      .map((row) => ({ title: paymentGatewayI18n[row.gateway], is_active: isTaking(row) })),
    affiliate: affiliateAmong(call, id),
    ...figures,
  };
}

/**
 * The casts are for the compiler, which can't tell that accountId is a key of a generic R; the
 * constraint on R makes sure that it is.
 */
const owned = <R extends Owned>({ store }: Call, table: Table<R>, accountId: number): readonly R[] =>
  store.by<Owned, 'accountId'>(table as Table<Owned>, 'accountId', accountId) as readonly R[];

const count = <Item>(items: readonly Item[], fits: (item: Item) => boolean): number => items.filter(fits).length;

function ofLandlord(call: Call, accountId: number): Figures {
  const { store } = call;
  // Applicants are kept in the same table, but aren't contacts yet.
  const contacts = owned(call, clients, accountId).filter(({ is_applicant }) => !is_applicant);
  const connections = (role: UserClientRole): Connections => {
    const own = contacts.filter((contact) => contact.role === role);
    // With five tenants of whom two have accepted, this gives 2 connected and 3 not.
    const connected = count(own, ({ status }) => status === Accepted);
    return { connected, not_connected: own.length - connected };
  };
  // The key "accounts" also finds requests in which this account takes part under another
  // landlord, so landlord_id is compared as well.
  const jobs = store.by(requests, 'accounts', accountId).filter(({ landlord_id }) => landlord_id === accountId);
  // Undefined when the job is given to somebody other than a professional, or when the contact
  // can't be found. Either way it counts as not assigned.
  const isWithPro = ({ assignee_id, assignee_type }: (typeof jobs)[number]) =>
    assignee_type === AssigneeType.Professional ? store.find(clients, assignee_id) : undefined;
  // Jobs are counted here, not people: a professional with three jobs is in the list three times.
  // Of 10 jobs with 6 assigned and 4 of those accepted, the result reads 4, 2 and 4.
  const assigned = jobs.flatMap((job) => isWithPro(job) ?? []);
  const connected = count(assigned, ({ status }) => status === Accepted);
  // What a renter hasn't submitted, the landlord doesn't know.
  const isTheirs = ({ status, user_id }: ApplicationRow) => !user_id || !ApplicationStatusHelper.isDraft(status);
  const applied = owned(call, applications, accountId).filter((each) => standsAlone(each) && isTheirs(each) && !each.is_removed);
  // An application is online when a renter's account stands behind it; the rest are offline.
  const online = count(applied, ({ user_id }) => !!user_id);
  // Leases that were never activated are left out of all lease figures, including the signed ones.
  const rented = owned(call, leases, accountId).filter(({ activated_on }) => activated_on);
  // Whatever isn't Combined ends up under "separate", also a lease with no invoicing type.
  const combined = count(rented, ({ roommate_invoicing_type }) => roommate_invoicing_type === Combined);
  const papers = owned(call, templates, accountId);
  // Takes several types because both kinds of notices go into one figure, while agreements are
  // told apart.
  const typed = (...types: GroupType[]) => count(papers, ({ type }) => types.includes(type));
  return {
    workorders: {
      not_assigned: jobs.length - assigned.length,
      assigned_not_connected: assigned.length - connected,
      assigned_connected: connected,
    },
    tenants: connections(UserClientRole.Tenant),
    professionals: connections(UserClientRole.Professional),
    owners: connections(UserClientRole.Owner),
    listings: owned(call, listings, accountId).length,
    applications: { online, offline: applied.length - online },
    screening: screeningsAmong(owned(call, screeningRequests, accountId)),
    leases: { combined, separate: rented.length - combined, signed_online: signedAmong(call, rented) },
    ...homesAmong(call, owned(call, properties, accountId)),
    equipments: owned(call, equipment, accountId).length,
    reminders: owned(call, tasks, accountId).length,
    templates: {
      notices: typed(GroupType.NoticeTenant, GroupType.NoticeOwner),
      agreements: { tenant: typed(GroupType.AgreementTenant), owner: typed(GroupType.AgreementOwner) },
    },
    social_media: store.find(users, accountId)?.social_media ?? {},
  };
}

/** As their own list counts them. */
function homesAmong({ store }: Call, all: readonly PropertyRow[]): Pick<Figures, 'properties' | 'units'> {
  // Archived properties drop out together with their units: two homes with one and three units,
  // next to an archived one with five, give 2 and 4.
  const homes = all.filter(({ archived_at }) => !archived_at);
  return { properties: homes.length, units: homes.reduce((sum, { id }) => sum + store.by(units, 'property_id', id).length, 0) };
}

function ofTenant(call: Call, userId: number): Figures {
  const { store } = call;
  // A tenant has one contact row with each landlord who keeps them, so the figures below go over
  // all of these rows.
  const contacts = store.by(clients, 'relation_id', userId);
  // Goes from contact to roommate to lease. The empty array drops a roommate whose lease can't be
  // found, as flatMap adds nothing for it.
  const rented = contacts
    .flatMap(({ id }) => store.by(leaseRoommates, 'contact_id', id))
    .flatMap(({ lease_id }) => store.find(leases, lease_id) ?? [])
    .filter(({ activated_on }) => activated_on);
  // Only Ended makes a lease past. Every other activated one counts as active: three activated
  // leases with one ended give 2 and 1.
  const past = count(rented, (lease) => statusOf(lease, call) === LeaseStatus.Ended);
  // Applications are found by user_id, which is what makes them online, so offline is 0.
  return {
    workorders: { total: store.by(requests, 'accounts', userId).length },
    applications: { online: count(store.by(applications, 'user_id', userId), standsAlone), offline: 0 },
    screening: screeningsAmong(store.by(screeningRequests, 'user_id', userId)),
    leases: { active: rented.length - past, past, signed_online: signedAmong(call, rented) },
    connected_landlords: landlordsOf(call, userId),
    credit_bureau: reportsAmong(call, userId),
    assurants: contacts
      .flatMap(({ id }) => store.by(insurances, 'contact_id', id))
      .filter(({ assurant }) => assurant)
      .map(({ assurant, effective_date }) => ({ payments: assurant?.payments, created_at: effective_date ?? '' })),
  };
}

function reportsAmong({ store }: Call, userId: number): UserStats['credit_bureau'] {
  const reports = store.by(rentReports, 'userId', userId);
  const months = (wanted: RentReportingStatus) => count(reports, ({ status }) => status === wanted);
  const { Failed, Planned, Reported } = RentReportingStatus;
  // A subscription runs as long as it has no end date. This is counted from subscriptions, while
  // the months come from single reports.
  const running = count(store.by(creditBureaus, 'userId', userId), ({ ended_at }) => !ended_at);
  // The statuses themselves are the keys, so the numbers can be read by status.
  return { leases: running, [Reported]: months(Reported), [Planned]: months(Planned), [Failed]: months(Failed) };
}

function ofProfessional(call: Call, accountId: number): Figures {
  const jobs = call.store.by(requests, 'accounts', accountId);
  // Online are the jobs with a landlord behind them; the rest count as offline.
  const online = count(jobs, ({ landlord_id }) => !!landlord_id);
  return { workorders: { online, offline: jobs.length - online }, connected_landlords: landlordsOf(call, accountId) };
}

function ofOwner(call: Call, userId: number): Figures {
  const { store } = call;
  // Takes the contact first and gives a test for properties, ready for `filter`. A property
  // without any ownership row belongs to nobody here.
  const isOf = (contactId: number) => (property: Row) =>
    store.by(ownerships, 'property_id', property.id).some(({ owners }) => owners.some(({ owner_id }) => owner_id === contactId));
  // Each contact row leads to one landlord, and only that landlord's properties are searched for
  // this contact as an owner.
  const homes = store
    .by(clients, 'relation_id', userId)
    .flatMap(({ id, accountId }) => owned(call, properties, accountId).filter(isOf(id)));
  return {
    ...homesAmong(call, homes),
    connected_landlords: landlordsOf(call, userId),
  };
}

/**
 * Picks the few fields that other pages show of a user, so the rest of the account stays out of
 * the answer.
 */
const knownUser = (user: Account): KnownUser => {
  const { email, id, organization, role } = user;
  return { id, name: fullName(user), email, organization, role: role! };
};

/**
 * Starts from the contact rows that stand for this user, keeps the accepted ones, and turns each
 * into the account that holds it. One whose account is gone is skipped.
 */
const landlordsOf = (call: Call, userId: number): UserStats['connected_landlords'] =>
  call.store
    .by(clients, 'relation_id', userId)
    .filter(({ status }) => status === Accepted)
    .flatMap(({ accountId }) => call.store.find(users, accountId) ?? [])
    .map(knownUser);

/**
 * Takes just the two fields it needs, so it serves landlords and tenants alike. Orders not yet
 * placed don't count.
 */
function screeningsAmong(orders: readonly { readonly package_type: ScreeningPackageType; readonly is_placed: boolean }[]) {
  const placed = orders.filter(({ is_placed }) => is_placed);
  const { checkr, rentprep, smartmove } = countVendors(placed.map(({ package_type }) => package_type));
  return { total_checkr: checkr, total_rentprep: rentprep, total_smartmove: smartmove };
}

/** Everybody has signed here. */
const signedAmong = ({ store }: Call, rented: readonly Row[]): number =>
  count(rented, ({ id }) => {
    const parties = store.by(signers, 'lease_id', id);
    // `every` is true for an empty list, so without the test of the length a lease with no signers
    // would count as signed.
    return parties.length > 0 && parties.every(({ signed_at }) => signed_at);
  });

function supportOf({ store }: Call, userId: number): Pick<UserStats, 'feedbacks' | 'satisfaction'> {
  const asked = store.by(tickets, 'receiver_id', userId);
  // Tickets without a rating are in none of the three figures: five tickets with three rated give
  // 5 feedbacks, but ratings that add up to 3.
  const rated = (wanted: FeedbackRating) => count(asked, ({ rating }) => rating === wanted);
  const { Great, NotGood, Okay } = FeedbackRating;
  return { feedbacks: asked.length, satisfaction: { [NotGood]: rated(NotGood), [Okay]: rated(Okay), [Great]: rated(Great) } };
}

function affiliateAmong({ store }: Call, userId: number): UserStats['affiliate'] {
  // Someone who is no affiliate gets this empty result passed on as it is, without a balance or
  // referrals being counted.
  const affiliate = affiliateOf(userId, store);
  return (
    affiliate && {
      id: affiliate.id,
      status: affiliate.status,
      balance: balanceOf(userId, store),
      subscribed: count(store.by(referrals, 'affiliate_id', userId), ({ subscribed_at }) => !!subscribed_at),
    }
  );
}

/** What they have written, and what others have written to them. */
function messagesOf({ store }: Call, { accountId, id }: Account): UserStats['messages'] {
  // Threads are found by account, but a message counts as sent only when the user's own id is its
  // sender.
  const own = store.by(threads, 'people', accountId).flatMap((thread) => store.by(messages, 'thread_id', thread.id));
  // System messages and deleted ones belong to neither side. Of ten messages with one of each,
  // eight remain; three by the user give 3 sent and 5 in the inbox.
  const written = own.filter(({ system_type, is_deleted }) => !system_type && !is_deleted);
  const sent = count(written, ({ sender_id }) => sender_id === id);
  return { sent, inbox: written.length - sent };
}

function infoOf(call: Call, user: Account): UserStats['user_info'] {
  const record = call.record(users, user);
  // The holder of an account has no master. For a member of a team it is the person whose id is
  // their accountId.
  const master = user.accountId === user.id ? undefined : call.store.find(users, user.accountId);
  // Only the landlord in person has a site, and only once it has been set up; otherwise the
  // address is null.
  const hasSite = user.role === UserRole.Landlord && !!siteSettings(user).is_inited;
  // The record is spread first, so the fields after it win over those of the same name.
  return {
    ...record,
    deleted_at: deletedAt(user, call),
    meta: { is_deleted: !!user.is_deleted },
    is_deleting_now: false,
    website_url: hasSite ? siteUrlOf(call, user) : null,
    is_of_page: isOfHost(call, user),
    master: master ? knownUser(master) : null,
    referer_visitor: user.acquisition ? { source: user.acquisition } : null,
  } as UserStats['user_info'];
}

function monthsBetween(from: string, to: string): number {
  const [first, last] = [from, to].map((moment) => new Date(millisecondsOf(moment)));
  // Counts by calendar months in UTC, not by lengths of 30 days.
  const months = (last!.getUTCFullYear() - first!.getUTCFullYear()) * 12 + last!.getUTCMonth() - first!.getUTCMonth();
  // A month counts once its day is reached: from January 31 to March 1 the difference is 2, but 1
  // is less than 31, so it is 1. A `to` before `from` gives 0.
  return Math.max(0, last!.getUTCDate() < first!.getUTCDate() ? months - 1 : months);
}
