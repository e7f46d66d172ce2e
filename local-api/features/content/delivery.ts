/*
 * Works out who a piece of content is for, hands it out, and reports how far it got. Feed posts
 * create one feed entry per person plus a delivery row linking the two, and those rows later serve
 * for counting and for withdrawal. Notices create no rows: their audience is counted once at
 * sending, and each reader is matched again by isMeantFor when asking. Expiry is worked out from
 * sent_at on each request, so nothing has to run when it is reached.
 */
import { FeedNotificationType, GlobalNotificationReceiver as Receiver } from '@app/back-office/content/api/notification-types';
import { contentTypes } from '@app/back-office/content/api/content-types';
import { UserRole } from '@app/core/user/user-role';
import { FeedType } from '@app/features/feed/api/feed-type';
import { DateTime } from 'luxon';
import type { Call } from '../../core/call';
import { table } from '../../core/feature';
import type { Row } from '../../core/store';
import { type FeedRow, feedTable } from '../../core/tables';
import type { User } from '../../core/user';
import { users } from '../accounts/users';
import { isSeen } from '../feed/feed';
import type { ContentRow, Figures } from './content';

/** To whom a post has gone. */
const deliveries = table<Row & { content_id: number; feed_id: number }>('content_delivery');

const ROLES: Partial<Record<Receiver, readonly UserRole[]>> = {
  [Receiver.Landlord]: [UserRole.Landlord, UserRole.LandlordAdmin],
  [Receiver.Tenant]: [UserRole.Tenant],
  [Receiver.Pro]: [UserRole.Professional],
  [Receiver.Owner]: [UserRole.Owner],
};

export function isMeantFor(user: User, { organization, values: { country, receiver_type } }: ContentRow): boolean {
  // A receiver_type without an entry in ROLES reaches all the roles listed there, and no others.
  const roles = ROLES[Number(receiver_type) as Receiver] ?? Object.values(ROLES).flat();
  // Without a country there is no limit. With one, a user who has no country is left out.
  return user.organization === organization && roles.includes(user.role!) && (!country || user.country === country);
}

/** Once, to each person for whom it is. A post stands in their feeds, a notice above their home page. */
export function deliver(call: Call, row: ContentRow): Figures | undefined {
  const audience = call.store.all(users).filter((user) => !user.is_deleted && isMeantFor(user, row));
  // The audience of a notice is fixed at this moment, so people who join later don't raise
  // users_count. The other two counts start at 0.
  if (row.type !== contentTypes.feeds.key) return { users_count: audience.length, references_count: 0, count_hide: 0 };
  const { details, name, type } = row.values as { details: { text: string; url: string }; name: string; type: string };
  const kind = type === FeedNotificationType.SponsoredFeed ? FeedType.SponsoredFeed : FeedType.SystemFeed;
  for (const { id } of audience) {
    // For content 12 and user 7 the key is "content 12 7". It marks the notification and also
    // finds the feed entry made from it two lines on.
    const once = `content ${row.id} ${id}`;
    call.notify(id, kind, details, { name, once });
    const item: FeedRow | undefined = call.store.by(feedTable, 'once', once)[0];
    // Without a feed entry there is no delivery row, so that person isn't counted among those
    // reached.
    if (item) call.store.add(deliveries, { content_id: row.id, feed_id: item.id });
  }
  // Leaves the figures unset, which makes tellReach count the delivery rows afresh each time.
  return undefined;
}

/** What was deleted stands in nobody's feed any more. */
export function takeBack({ store }: Call, id: number): void {
  for (const { feed_id, id: delivery } of store.by(deliveries, 'content_id', id)) {
    // The feed entry may be gone already; the delivery row is removed either way.
    if (store.find(feedTable, feed_id)) store.remove(feedTable, feed_id);
    store.remove(deliveries, delivery);
  }
}

/** Counted from the moment of sending. */
export function hasEnded(call: Call, sent_at: string, expires_on: unknown): boolean {
  if (!expires_on || expires_on === 'never') return false;
  // The value serves as the name of a Luxon unit, with an amount of 1. With "week", something sent
  // on Monday at 10:00 ends the next Monday at 10:00, and that very moment counts as ended.
  const end = DateTime.fromSQL(sent_at, { zone: 'utc' }).plus({ [String(expires_on)]: 1 });
  return end.toMillis() <= call.time;
}

/** How many got it, how many of them have looked at it, and whether it is still shown. */
export function tellReach(call: Call, { figures, id, sent_at, values }: ContentRow) {
  const sent = call.store.by(deliveries, 'content_id', id);
  const counted = { users_count: sent.length, views_count: sent.filter(({ feed_id }) => isSeen(call, feed_id)).length };
  // Stored figures win over counted ones, since a notice has no delivery rows and would otherwise
  // show 0.
  return { ...(figures ?? counted), is_expired: hasEnded(call, sent_at!, values['expires_on']) };
}
