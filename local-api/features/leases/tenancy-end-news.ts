import { UserRoleHelper } from '@app/core/user/user-role';
import { NotificationGroupKey } from '@app/features/account-settings/api/notification-group-key';
import { addDays } from '@app/features/accounting/recurring/api/recurrence-dates';
import { RentalRoute } from '@app/features/rentals/api/rental-route';
import { todayOf } from '../../core/user';
import type { Work } from '../../core/work';
import { autopayTable, recurringTable } from '../accounting/rows';
import { clients } from '../contacts/clients';
import { runningFor } from '../credit-bureaus/subscriptions';
import { changesOf } from '../feed/changes';
import { dailyNews } from '../feed/daily-news.part';
import { mailNews } from '../feed/feed';
import { feedNews } from '../feed/feed-news.part';
import { accountName, dayText } from '../feed/texts';
import { homeOf } from '../properties/properties';
import { endOf } from './lease-status';
import { type LeaseRow, type RoommateRow, leaseRoommates, leases, successorOf } from './leases';
import { sharedLeases } from './shared-with';
import { tenantsOf } from './tenants';

/** Nobody moves out then. Others may renew the lease without this tenant. */
function isRenewedFor({ contact_id, lease_id }: RoommateRow, { store }: Pick<Work, 'store'>): boolean {
  const renewal = successorOf({ id: lease_id }, store);
  return !!renewal && tenantsOf(renewal, store).includes(contact_id);
}

function tell(work: Work, userId: number, lease: LeaseRow, last: string, how: string): void {
  const home = homeOf(lease, work.store);
  const day = dayText(last, userId, work.store);
  const [ends, is] = last < todayOf(lease.accountId, work) ? ['ended', 'was'] : ['ends', 'is'];
  mailNews(work, userId, NotificationGroupKey.Lease, {
    subject: `Your lease ${ends} on ${day}: ${home}`,
    text: `${how} The last day ${is} ${day}. Please ask ${accountName(lease.accountId, work.store)} about the keys and your deposit.`,
    link: RentalRoute.View(lease.id),
  });
}

/** By its landlord, who may choose another day since. */
export const endedLeases = feedNews((work) => {
  const { store } = work;
  for (const { now, before } of changesOf(work, leases)) {
    const { move_out_date: last } = now;
    if (!before || !last || before.move_out_date === last || !now.activated_on) continue;
    for (const tenant of store.by(leaseRoommates, 'lease_id', now.id)) {
      const userId = tenant.is_shared && !isRenewedFor(tenant, work) && store.find(clients, tenant.contact_id)?.relation_id;
      const how = `${accountName(now.accountId, store)} has ended lease #${now.name}.`;
      if (userId) tell(work, userId, now, last, how);
    }
  }
});

/** It goes on with the others. */
export const leftLeases = feedNews((work) => {
  const { store } = work;
  for (const { id, contact_id, is_shared, lease_id } of work.changed(leaseRoommates)) {
    const lease = store.find(leases, lease_id);
    const userId = is_shared && store.find(clients, contact_id)?.relation_id;
    if (store.find(leaseRoommates, id) || !lease?.activated_on || !userId) continue;
    const landlord = accountName(lease.accountId, store);
    mailNews(work, userId, NotificationGroupKey.Lease, {
      subject: `You no longer stand on the lease: ${homeOf(lease, store)}`,
      text: `${landlord} has taken you off lease #${lease.name}, which goes on without you. Please ask them about the keys and your deposit.`,
    });
  }
});

/** With all that hung on it. Insurance is told of by itself: it goes on. */
export const deletedLeases = feedNews((work) => {
  const before = work.registry.storeOf(work.data);
  for (const lease of work.changed(leases)) {
    if (work.store.find(leases, lease.id) || !lease.activated_on) continue;
    const rents = before.by(recurringTable, 'lease_id', lease.id);
    const payers = rents.flatMap(({ id }) => before.by(autopayTable, 'recurring_id', id).filter(({ is_enabled }) => is_enabled));
    const renewed = work.store.find(leases, lease.previous_id);
    for (const { contact_id, is_shared } of before.by(leaseRoommates, 'lease_id', lease.id)) {
      const userId = is_shared && before.find(clients, contact_id)?.relation_id;
      if (!userId) continue;
      const ended = [
        `${accountName(lease.accountId, before)} has deleted lease #${lease.name}, with its invoices.`,
        payers.some(({ payerId }) => payerId === userId) && 'Its rent is no longer paid automatically.',
        runningFor(userId, lease.id, before) && 'Its rent reporting has ended, too, and your card is charged no more for it.',
        renewed && `Lease #${renewed.name}, which it was to renew, goes on.`,
      ];
      mailNews(work, userId, NotificationGroupKey.Lease, {
        subject: `Your lease was deleted: ${homeOf(lease, before)}`,
        text: ended.filter(Boolean).join(' '),
      });
    }
  }
});

const DAYS_BEFORE_END = 30;

/** By its term, unless another one follows. */
export const endingLeases = dailyNews((call) => {
  const { me, store, today } = call;
  if (!UserRoleHelper.isTenantRole(me.role)) return;
  for (const lease of sharedLeases(call)) {
    const last = endOf(lease);
    const own = store.by(leaseRoommates, 'lease_id', lease.id).find((each) => store.find(clients, each.contact_id)?.relation_id === me.id)!;
    const isEnding = lease.activated_on && !lease.move_out_date && !isRenewedFor(own, call);
    if (isEnding && last === addDays(today, DAYS_BEFORE_END))
      tell(call, me.id, lease, last, `The term of lease #${lease.name} is over soon.`);
  }
});
