/*
 * Mails a user when a landlord's contact was connected with them and no longer is. It compares the
 * data before the change, which still holds the connection, leases and jobs, with the data after
 * it, which shows what is left.
 */
import { UserRoleHelper } from '@app/core/user/user-role';
import { NotificationGroupKey } from '@app/features/account-settings/api/notification-group-key';
import { ContactStatus } from '@app/features/contacts/contact/api/contact-status';
import { closedStatuses } from '@app/features/maintenance/api/maintenance-permissions';
import { MessengerRoute } from '@app/features/messenger/api/messenger-route';
import { userTable } from '../../core/user';
import { mailNews } from '../feed/feed';
import { feedNews } from '../feed/feed-news.part';
import { accountName } from '../feed/texts';
import { leaseRoommates, leases } from '../leases/leases';
import { proOf, requests } from '../maintenance/requests';
import { homeOf } from '../properties/properties';
import { clients } from './clients';
import { waysTo } from './closed-account-news';

/** By a landlord, who is no longer found where they were, and neither is the home. Of a lease that was deleted along, that e-mail tells. */
export const disconnectedPeople = feedNews((work) => {
  const { store } = work;
  const before = work.registry.storeOf(work.data);
  for (const { id, accountId } of work.changed(clients)) {
    const { relation_id: userId, status } = before.find(clients, id) ?? {};
    const landlord = store.find(userTable, accountId);
    // A deleted contact counts as well: nothing is found, and undefined differs from the former
    // user id.
    const isOver = userId && status === ContactStatus.Accepted && store.find(clients, id)?.relation_id !== userId;
    if (!isOver || !landlord || landlord.is_deleted || !UserRoleHelper.isLandlordRole(landlord.role)) continue;
    // Read from the earlier data, as these rows may be gone by now. Leases that were not shared or
    // never activated are left out.
    const shared = before.by(leaseRoommates, 'contact_id', id).flatMap(({ is_shared, lease_id }) => {
      const lease = is_shared && before.find(leases, lease_id);
      return lease && lease.activated_on ? lease : [];
    });
    // One deleted lease among them is enough to send no mail from here.
    if (shared.some((lease) => !store.find(leases, lease.id))) continue;
    const name = accountName(accountId, store);
    // The set names a home once, even if two leases were for it.
    const homes = [...new Set(shared.map((lease) => homeOf(lease, before)))].join(' and ');
    const jobs = before.by(requests, 'assignee_id', id).filter((job) => proOf(job) === id && !closedStatuses.includes(job.status));
    // With no homes and no open jobs this stays empty, and the mail leaves out the sentence about
    // what is no longer shown.
    const gone = [...(homes ? [`the lease of ${homes}`] : []), ...jobs.map((job) => `“${job.title}” for ${homeOf(job, before)}`)];
    mailNews(work, userId, NotificationGroupKey.Connection, {
      subject: `${name} is no longer connected with you`,
      text: [
        `They have ended it.${gone.length ? ` Your account no longer shows ${gone.join(', ')}.` : ''}`,
        `What you have agreed on holds. From now on you reach ${name} at ${waysTo(landlord)}. What you have written to each other is kept:`,
      ].join(' '),
      link: MessengerRoute.List,
    });
  }
});
