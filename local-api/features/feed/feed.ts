import { CounterType } from '@app/core/counters/counter-type';
import { FeedEvent } from '@app/features/feed/api/feed-event';
import type { FeedRecord } from '@app/features/feed/api/feed-item';
import type { Call } from '../../core/call';
import { callAs } from '../../core/call-as';
import { beforeLanding, counters, goesWith, resource, routes, table } from '../../core/feature';
import { listRecords } from '../../core/listing';
import { listeners, userChannel } from '../../core/realtime';
import type { Row } from '../../core/store';
import { type FeedRow, feedTable } from '../../core/tables';
import { userTable } from '../../core/user';

/** Everybody has marks of their own. */
const views = table<Row & { feed_id: number; user_id: number }>('feed_view');

const isViewed = ({ id, caused_by, created_at }: FeedRow, { me, store }: Call): boolean =>
  // Whoever joins a team later has nothing to catch up with.
  caused_by === me.id || created_at < me.created_at || store.by(views, 'feed_id', id).some(({ user_id }) => user_id === me.id);

export const feeds = resource<FeedRow, FeedRecord>({
  type: 'feed',
  property: 'property_id',
  visible: ({ accountId, user_id, section }, call) =>
    accountId === call.me.accountId && (user_id ? user_id === call.me.id : !section || call.may(section, 'view')),
  hidden: { user_id: true, section: true, property_id: true, caused_by: true, once: true },
  attributes: { is_viewed: isViewed },
});

const feedOf = (call: Call): FeedRow[] => [...call.rowsBy(feeds, 'accountId', call.me.accountId)].reverse();

function view(call: Call, item: FeedRow): void {
  if (!isViewed(item, call)) call.store.add(views, { feed_id: item.id, user_id: call.me.id });
}

export const feedRoutes = routes((api) => {
  api.get('/feeds', (call) => listRecords(call, feeds, undefined, feedOf(call)));
  api.put('/feeds/viewed', (call) => feedOf(call).forEach((item) => view(call, item)));
  api.put('/feeds/:id/viewed', (call) => view(call, call.row(feeds)));
});

export const feedCounters = counters([feedTable, views], {
  [CounterType.Feeds]: (call) => feedOf(call).filter((item) => !isViewed(item, call)).length,
});

export const viewsOfFeed = goesWith(feedTable, views, 'feed_id');
export const feedOfUser = goesWith(userTable, feedTable, 'accountId');

/** Open pages show what is new at once. */
export const toldFeeds = beforeLanding((work) => {
  const items = work.changed(feedTable).filter(({ id }) => work.store.find(feedTable, id) && !work.former(feedTable, id));
  if (!items.length) return;
  for (const userId of listeners(work.data)) {
    const reader = callAs(work, { userId, host: '' });
    if (reader.user && items.some((item) => reader.sees(feeds, item))) work.emit(userChannel(userId), FeedEvent.Created, {});
  }
});
