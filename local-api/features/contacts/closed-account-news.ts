/*
 * Spreads the news of a closed account in both directions: accounts that have its user as a
 * contact are notified, and connected users from its own address book get a mail. Both ways run
 * through `clients`, first by `relation_id`, then by `accountId`.
 */
import { UserRoleHelper } from '@app/core/user/user-role';
import { NotificationGroupKey } from '@app/features/account-settings/api/notification-group-key';
import { ContactStatus } from '@app/features/contacts/contact/api/contact-status';
import { FeedType } from '@app/features/feed/api/feed-type';
import { MessengerRoute } from '@app/features/messenger/api/messenger-route';
import { type User, userTable } from '../../core/user';
import { organizationNamed } from '../configuration/organizations';
import { changesOf } from '../feed/changes';
import { mailNews } from '../feed/feed';
import { feedNews } from '../feed/feed-news.part';
import { accountName } from '../feed/texts';
import { clients } from './clients';
import { personOf } from './connection-news';

export const waysTo = ({ email, phone }: User): string => [email, phone && `+${phone.replace(/\D/g, '')}`].filter(Boolean).join(', ');

/** All who are connected with them, and can write to them here no longer: whoever has closed it. */
export const closedAccounts = feedNews((work) => {
  const { store } = work;
  for (const { now: user, before } of changesOf(work, userTable)) {
    // Only the step from open to deleted counts, so later changes to a closed account tell nobody
    // again. A user whose id differs from their `accountId` is a member of somebody else's
    // account, which stays open.
    if (!user.is_deleted || !before || before.is_deleted || user.id !== user.accountId) continue;
    const name = accountName(user.id, store);
    const more = `What you have agreed on holds. From now on you reach ${name} at ${waysTo(user)}.`;
    for (const client of store.by(clients, 'relation_id', user.id)) {
      // This is the stored status, which stays `Accepted`. The one that `clients` shows becomes
      // `Closed` with the account and would match nobody.
      if (client.status !== ContactStatus.Accepted) continue;
      const whom = { accountId: client.accountId, section: 'contacts' } as const;
      const details = { ...personOf(client, name), senderFullName: name };
      work.notify(whom, FeedType.ContactRemoved, details, { about: NotificationGroupKey.Connection, more });
    }
    const brand = organizationNamed(store, user.organization)!.config.name;
    for (const { relation_id, status } of store.by(clients, 'accountId', user.id)) {
      const other = status === ContactStatus.Accepted ? store.find(userTable, relation_id) : undefined;
      // Landlords read it under the bell.
      if (!other || UserRoleHelper.isLandlordRole(other.role)) continue;
      mailNews(work, other.id, NotificationGroupKey.Connection, {
        subject: `${name} has closed their ${brand} account`,
        text: `${more} What you have written to each other is kept:`,
        link: MessengerRoute.List,
      });
    }
  }
});
