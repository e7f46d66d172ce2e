/*
 * Sends mails about two things: to landlords, renters insurance that ends with no other policy
 * after it; to tenants, changes of their rent. A planned rent is told by comingRents on the days
 * that the tenant chose, and told_to in the lease's increase_rent keeps who has heard. By that
 * list correctRentNews tells the same people of another plan or of its withdrawal, and
 * tellBegunRent finds those who are still to be told when the new rent is invoiced.
 */
import { UserRoleHelper } from '@app/core/user/user-role';
import { addDays } from '@app/features/accounting/recurring/api/recurrence-dates';
import { NotificationGroupKey as Key } from '@app/features/account-settings/api/notification-group-key';
import { TenantRoute } from '@app/features/contacts/contact/api/contact-route';
import type { RentChange } from '@app/features/leases/api/rent-change';
import { RentalRoute } from '@app/features/rentals/api/rental-route';
import { daysChosen } from '../../core/preferences';
import type { Rows } from '../../core/store';
import type { Work } from '../../core/work';
import { type RecurringRow, recurringTable } from '../accounting/rows';
import { clients } from '../contacts/clients';
import { nameOf } from '../contacts/name-of';
import { dailyNews } from '../feed/daily-news.part';
import { mailNews } from '../feed/feed';
import { homeFor, tenantFor } from '../feed/hidden-names';
import { accountName, dayText, moneyText } from '../feed/texts';
import { homeOf, properties } from '../properties/properties';
import { policiesFor } from './insurances';
import { isRunning, rentChangeOf } from './lease-status';
import { type LeaseRow, leaseRoommates, leases } from './leases';
import { changedRent } from './rent-changes';
import { sharedLeases } from './shared-with';
import { owedOf } from './tenants';

/** Whether somebody is insured for this home that day, and by no policy the day after. */
export function isLastInsured(day: string, ...who: Parameters<typeof policiesFor>): boolean {
  // A policy without a start counts as begun, one without an end as open. Where one ends on the
  // 9th, another goes on from it if it starts by the 10th and lasts beyond the 9th; one that
  // starts on the 20th does not.
  const policies = policiesFor(...who);
  const goesOn = policies.some(
    ({ effective_date, expiration_date }) => (effective_date ?? '') <= addDays(day, 1) && (!expiration_date || expiration_date > day),
  );
  return !goesOn && policies.some(({ expiration_date }) => expiration_date === day);
}

/** Landlords hear before the renters insurance of a tenant ends, and on the day itself. */
export const endingPolicies = dailyNews((call) => {
  const { me, store, today } = call;
  if (!UserRoleHelper.isLandlordRole(me.role)) return;
  for (const about of [Key.LeaseInsurance, Key.LeaseInsuranceExpired]) {
    for (const days of daysChosen(me.accountId, about, store)) {
      const end = addDays(today, days);
      for (const lease of store.by(leases, 'accountId', me.accountId)) {
        // A lease that is not running is skipped, since its tenants need no policy for that home.
        if (!isRunning(lease, call)) continue;
        const ending = store.by(leaseRoommates, 'lease_id', lease.id).filter((tenant) => isLastInsured(end, tenant, call));
        for (const { contact_id } of ending) {
          // Made per reader, since tenantFor and homeFor word the names for whoever reads them.
          // Zero days is worded as "today".
          mailNews(call, { accountId: me.accountId, section: 'leases', property_id: lease.property_id }, about, (reader) => ({
            days,
            subject: `The renters insurance of ${tenantFor(reader, nameOf(store.find(clients, contact_id)!), 'a tenant')} ends ${days ? `on ${dayText(end, reader.me.id, store)}` : 'today'}`,
            text: `For ${homeFor(reader, homeOf(lease, store))}. Ask for the next policy:`,
            link: `${TenantRoute.LeaseView(contact_id, lease.id)}?tab=insurance`,
          }));
        }
      }
    }
  }
});

/**
 * Undefined where the rent is switched off or missing. As tellChange asserts a rent, whoever leads
 * to it has to check that first.
 */
const rentOf = ({ id }: LeaseRow, store: Rows) =>
  store.by(recurringTable, 'lease_id', id).find(({ is_rent, is_off }) => is_rent && !is_off);

/**
 * Tells what this user owes, not the whole rent: of 2,178 one tenant may read 1,306.80 and another
 * 871.20.
 */
const rentText = (userId: number, { property_id }: LeaseRow, rent: RecurringRow, work: Work): string =>
  moneyText(owedOf(rent, userId, work), work.store.find(properties, property_id)!.currency);

function tellChange(work: Work, userId: number, lease: LeaseRow, { start_date }: RentChange, days: number): void {
  const { store } = work;
  const amount = rentText(userId, lease, changedRent(lease, rentOf(lease, store)!, start_date), work);
  mailNews(work, userId, Key.LeaseRentChanged, {
    days,
    subject: `Your rent is ${amount} from ${dayText(start_date, userId, store)} on`,
    text: `For ${homeOf(lease, store)}, says ${accountName(lease.accountId, store)}.`,
    link: RentalRoute.View(lease.id),
  });
}

/** Whoever has heard of a planned rent hears of another plan at once, or that the rent stays as it is. */
export function correctRentNews(work: Work, before: LeaseRow): void {
  // Must run after the new plan is stored: before is the old row, and the present one is read from
  // the store.
  const { store } = work;
  const planned = before.increase_rent;
  const lease = store.find(leases, before.id)!;
  const change = rentChangeOf(lease);
  const rent = rentOf(lease, store);
  if (!planned?.told_to || !rent) return;
  const amountOn = (of: LeaseRow, day: string) => changedRent(of, rent, day).amount;
  // Compares what the plans come to, not how they are put: 10 percent on 1,000 and a fixed 100
  // both give 1,100, so with the same start nothing is sent. A withdrawn plan has no start date
  // and therefore passes on to the mails.
  if (change?.start_date === planned.start_date && amountOn(lease, change.start_date) === amountOn(before, planned.start_date)) return;
  const tenants = store.by(leaseRoommates, 'lease_id', lease.id).map(({ contact_id }) => store.find(clients, contact_id)?.relation_id);
  // Whoever has heard of the plan but is no longer a tenant of this lease is left out.
  for (const userId of planned.told_to.filter((id) => tenants.includes(id))) {
    // Where the days can be chosen, nothing comes on any other.
    const [days = 0] = daysChosen(userId, Key.LeaseRentChanged, store);
    if (change) tellChange(work, userId, lease, change, days);
    else {
      mailNews(work, userId, Key.LeaseRentChanged, {
        days,
        subject: `Your rent stays ${rentText(userId, lease, rent, work)}`,
        text: `${accountName(lease.accountId, store)} has withdrawn the change that was planned for ${dayText(planned.start_date, userId, store)}, for ${homeOf(lease, store)}.`,
        link: RentalRoute.View(lease.id),
      });
    }
  }
}

/** Tenants hear of another rent before it begins. */
export const comingRents = dailyNews((call) => {
  const { me, store, today } = call;
  if (!UserRoleHelper.isTenantRole(me.role)) return;
  for (const days of daysChosen(me.accountId, Key.LeaseRentChanged, store)) {
    for (const lease of sharedLeases(call)) {
      const change = rentChangeOf(lease);
      if (!rentOf(lease, store) || change?.start_date !== addDays(today, days)) continue;
      tellChange(call, me.id, lease, change, days);
      // Roommates get their reminders in calls of their own, so the list is extended and not
      // replaced, and the Set avoids doubles. Without this entry correctRentNews would pass the
      // tenant over, and tellBegunRent would tell the same rent again.
      const told_to = [...new Set([...(lease.increase_rent!.told_to ?? []), me.id])];
      store.change(leases, lease.id, { increase_rent: { ...change, told_to } });
    }
  }
});

/** Invoices may come earlier than the reminder: then tenants hear of the other rent with the first of them. */
export function tellBegunRent(work: Work, { id, increase_rent: change }: LeaseRow): void {
  const { store } = work;
  // The stored lease has lost its plan by now, and its rent row has the new amount. Handing this
  // lease to tellChange keeps a rise of 10 percent from 1,000 at 1,100, instead of adding it a
  // second time.
  const lease = store.find(leases, id)!;
  for (const { contact_id, is_shared } of store.by(leaseRoommates, 'lease_id', id)) {
    const userId = is_shared && store.find(clients, contact_id)?.relation_id;
    // Passes over roommates with whom the lease is not shared, those without a user, and those who
    // have had the reminder.
    if (!change || !userId || change.told_to?.includes(userId)) continue;
    const [days = 0] = daysChosen(userId, Key.LeaseRentChanged, store);
    tellChange(work, userId, lease, change, days);
  }
}
