/*
 * Turns what happens to leases into feed entries for landlords and tenants. The feedNews handlers
 * take one piece of work and compare its rows with those before it, while the dailyNews handlers
 * run for one user, me, and go by today's date. Landlord entries are addressed to an account with
 * section and property and take their details from aboutTenancy; tenant entries go to a user id
 * and take theirs from aboutLease. The two subjects at the end use the lease ids in those details
 * to tell whether the reader can open the lease.
 */
import { CountryHelper } from '@app/core/model/country.helper';
import { UserRoleHelper } from '@app/core/user/user-role';
import { addDays } from '@app/features/accounting/recurring/api/recurrence-dates';
import { NotificationGroupKey } from '@app/features/account-settings/api/notification-group-key';
import { FeedType } from '@app/features/feed/api/feed-type';
import { isAllowedUnitType } from '@app/features/insurance/api/insurance-rules';
import { LeaseIncreaseRentType } from '@app/features/leases/api/rent-change';
import { isMovingOffered } from '@app/features/moving/api/moving';
import type { Call } from '../../core/call';
import { daysChosen } from '../../core/preferences';
import type { Row, Rows, Table } from '../../core/store';
import { todayOf, userTable } from '../../core/user';
import type { Work } from '../../core/work';
import { recurringTable } from '../accounting/rows';
import { clients } from '../contacts/clients';
import { nameOf } from '../contacts/name-of';
import { addedTo, changesOf } from '../feed/changes';
import { dailyNews } from '../feed/daily-news.part';
import { feedNews } from '../feed/feed-news.part';
import { feedSubject } from '../feed/feed-subject.part';
import { accountName, dayText, moneyText } from '../feed/texts';
import { homeOf, properties, units } from '../properties/properties';
import { hasPolicy, insurances } from './insurances';
import { isLastInsured, tellBegunRent } from './lease-reminders';
import { endOf, isRunning, rentChangeOf } from './lease-status';
import { type LeaseRow, type RoommateRow, leaseRoommates, leases, successorOf } from './leases';
import { sharedLeases } from './shared-with';

const section = 'leases';

/** By name, since agreements read leases. */
const signers: Table<Row & { readonly lease_id: number }> = { type: 'lease_signer' };

/** For tenants. */
export const aboutLease = (lease: LeaseRow, { store }: { readonly store: Rows }) => ({
  lease_id: lease.id,
  lease_number: lease.name,
  landlord_name: accountName(lease.accountId, store),
  property_info: homeOf(lease, store),
});

/** For landlords, who find the lease with its first tenant. */
export function aboutTenancy(lease: LeaseRow, { store }: { readonly store: Rows }, contactId?: number) {
  // With a contactId the names are those of that tenant alone; without it they are those of all
  // roommates, joined by commas, and the first one becomes tenantId.
  const tenants = store.by(leaseRoommates, 'lease_id', lease.id).map(({ contact_id }) => contact_id);
  const [tenantId] = contactId ? [contactId] : tenants;
  const names = (contactId ? [contactId] : tenants).map((id) => nameOf(store.find(clients, id) ?? {})).join(', ');
  const of = { tenantId, leaseId: lease.id, property_info: homeOf(lease, store) };
  return { ...of, tenantName: names, tenant_name: names, leaseName: lease.name, lease_number: lease.name };
}

const ofLandlord = ({ accountId, property_id }: LeaseRow) => ({ accountId, section, property_id }) as const;

/** The account in which a lease shows. */
const readerOf = (rows: Rows, roommate: RoommateRow | undefined): number | null =>
  (roommate?.is_shared && rows.find(leases, roommate.lease_id)?.activated_on && rows.find(clients, roommate.contact_id)?.relation_id) ||
  null;

/** By the tick of the landlord, by moving in or by connecting: whatever comes last. */
export const sharedWithTenants = feedNews((work) => {
  const { store } = work;
  // Sharing depends on three rows: the tick on the roommate, the activation of the lease and the
  // user linked to the contact. A change to any of them can complete it, so all three are led back
  // to roommates.
  const touched = [
    ...work.changed(leaseRoommates),
    ...work.changed(leases).flatMap(({ id }) => store.by(leaseRoommates, 'lease_id', id)),
    ...work.changed(clients).flatMap(({ id }) => store.by(leaseRoommates, 'contact_id', id)),
  ];
  const before = work.registry.storeOf(work.data);
  // One piece of work may touch the same roommate in several ways; the Set keeps the news from
  // going out twice.
  for (const id of new Set(touched.map((roommate) => roommate.id))) {
    const [now, was] = [store.find(leaseRoommates, id), before.find(leaseRoommates, id)];
    const reader = readerOf(store, now);
    if (!now || !reader) continue;
    const lease = store.find(leases, now.lease_id)!;
    const details = aboutLease(lease, work);
    // Readers are compared, not just whether there was one: a contact linked to user 7 and then to
    // user 9 is new for 9. A roommate that did not exist before has null as its former reader.
    const isNew = readerOf(before, was) !== reader;
    // Also for whoever brings it all about by accepting an invitation.
    const isNews = true;
    // An agreement that is sent with it has an e-mail of its own.
    const isSent = addedTo(work, signers).some(({ lease_id }) => lease_id === lease.id);
    if (isNew) work.notify(reader, FeedType.LeaseShared, details, { isNews, ...(isSent && { about: null }) });
    const today = todayOf(lease.accountId, work);
    if (isNew && lease.rent_from > today && isMovingOffered(lease.rent_from, store.find(properties, lease.property_id)?.country, today)) {
      work.notify(reader, FeedType.MoversOffer, details, { name: store.find(userTable, reader)?.firstName, isNews });
    }
    // When the lease is first shared, a tenant with a policy is not asked. Later the request goes
    // out only when the requirement is switched on, not at other changes of the row.
    if (now.is_insurance_required && (isNew ? !hasPolicy(now, work) : !was?.is_insurance_required)) {
      work.notify(reader, FeedType.LeaseInsuranceRequired, details, { isNews });
    }
  }
});

/** Once the first invoice with the new rent is posted. */
export const changedRents = feedNews((work) => {
  for (const { now, before } of changesOf(work, leases)) {
    const rent = work.store.by(recurringTable, 'lease_id', now.id).find(({ is_rent, is_off }) => is_rent && !is_off);
    const former = rent && work.former(recurringTable, rent.id);
    // A withdrawn plan leaves increase_rent empty too, but not the amount changed, so it ends
    // here. From 1,000 to 1,100 goes on as an increase, from 1,000 to 900 as a decrease.
    if (!before?.increase_rent || now.increase_rent || !former || former.amount === rent.amount) continue;
    const type = rent.amount > former.amount ? FeedType.LeaseIncreaseRentSuccess : FeedType.LeaseDecreaseRentSuccess;
    work.notify(ofLandlord(now), type, { ...aboutTenancy(now, work), new_amount: rentText(now, rent.amount, work) });
    // The old row is handed over because the plan, with its told_to, is gone from the new one.
    tellBegunRent(work, before);
  }
});

const rentText = ({ property_id }: LeaseRow, amount: number, { store }: Pick<Work, 'store'>): string =>
  moneyText(amount, store.find(properties, property_id)!.currency);

export const insuredTenants = feedNews((work) => {
  for (const { assurant, contact_id, lease_id } of addedTo(work, insurances)) {
    const lease = work.store.find(leases, lease_id);
    const type = assurant ? FeedType.LeasePurchasedInsurance : FeedType.LeaseAddInsurance;
    // The contact is passed on so that the entry names the insured tenant and not the roommates.
    if (lease) work.notify(ofLandlord(lease), type, aboutTenancy(lease, work, contact_id!));
  }
});

/**
 * Fixed, unlike the other reminders here, whose days come from daysChosen. A change that starts on
 * the 15th is told on the 10th.
 */
const DAYS_BEFORE_CHANGE = 5;

export const leasesOfTheDay = dailyNews((call) => {
  const { me, store, today } = call;
  if (!UserRoleHelper.isLandlordRole(me.role)) return;
  const reminders = daysChosen(me.accountId, NotificationGroupKey.LeaseExpired, store);
  for (const lease of store.by(leases, 'accountId', me.accountId)) {
    if (!lease.activated_on) continue;
    const about = aboutTenancy(lease, call);
    // A lease with a successor goes on, so its end is no news; null matches no date below.
    const end = successorOf(lease, store) ? null : endOf(lease);
    // Only an exact match counts: with 60 and 0 chosen, an end 61 days ahead gives nothing today
    // and 60 tomorrow. Zero is falsy, which is why it has a branch of its own.
    const num_days = reminders.find((days) => end === addDays(today, days));
    if (num_days === 0) call.notify(ofLandlord(lease), FeedType.LeaseExpireToday, about);
    else if (num_days) {
      const lease_end_date = dayText(end!, me.accountId, store);
      call.notify(ofLandlord(lease), FeedType.LeaseExpire, { ...about, num_days, lease_end_date });
    }
    const change = rentChangeOf(lease);
    if (change?.start_date !== addDays(today, DAYS_BEFORE_CHANGE)) continue;
    const isMore = change.type === LeaseIncreaseRentType.Increase;
    const type = isMore ? FeedType.LeaseIncreaseRentReminder : FeedType.LeaseDecreaseRentReminder;
    call.notify(ofLandlord(lease), type, { ...about, start_on: dayText(change.start_date, me.accountId, store) });
  }
});

export const policiesOfTheDay = dailyNews((call) => {
  const { me, store, today } = call;
  if (!UserRoleHelper.isTenantRole(me.role)) return;
  const contacts = store.by(clients, 'relation_id', me.id);
  const reminders = daysChosen(me.accountId, NotificationGroupKey.LeaseInsuranceExpired, store);
  for (const lease of sharedLeases(call)) {
    // The user may be a contact in several accounts; the policy is looked up for the contact in
    // the account of this lease.
    const own = contacts.find(({ accountId }) => accountId === lease.accountId);
    if (!own || !lease.activated_on) continue;
    const tenant = { contact_id: own.id, lease_id: lease.id };
    const count_days = reminders.find((days) => isLastInsured(addDays(today, days), tenant, call) && isRunning(lease, call));
    // Zero is a valid count, for a policy that ends today, hence the check against undefined.
    if (count_days !== undefined) call.notify(me.id, FeedType.InsuranceExpiring, { ...aboutLease(lease, call), count_days });
    const isInsured = hasPolicy(tenant, call);
    const isInsurable =
      CountryHelper.isUSA(store.find(properties, lease.property_id)?.country) && isAllowedUnitType(store.find(units, lease.unit_id)?.type);
    if (lease.rent_from === today && !isInsured && isInsurable) call.notify(me.id, FeedType.InsuranceOffer, aboutLease(lease, call));
  }
});

/** The tenant's page, or the landlord's. */
const isThere = (id: number, call: Call): object | null => {
  const lease = call.store.find(leases, id);
  // Either side may open it: the landlord's account owns the lease, a tenant must have it shared.
  // An empty object means that it is there, null that it is not, or not for this user.
  return lease && (lease.accountId === call.me.accountId || sharedLeases(call).some((own) => own.id === id)) ? {} : null;
};
/**
 * The keys must stay those that aboutLease and aboutTenancy write: lease_id for tenants, leaseId
 * for landlords.
 */
export const leaseSubject = feedSubject('lease_id', isThere);
export const tenancySubject = feedSubject('leaseId', isThere);
