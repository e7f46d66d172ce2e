import { CounterType } from '@app/core/counters/counter-type';
import { FeedAction } from '@app/features/feed/api/feed-action';
import { FeedEvent } from '@app/features/feed/api/feed-event';
import type { FeedRecord } from '@app/features/feed/api/feed-item';
import type { Call } from '../../core/call';
import { callAs } from '../../core/call-as';
import { notFound } from '../../core/errors';
import { beforeTelling, counters, goesWith, resource, routes, table } from '../../core/feature';
import { choice, optional, text } from '../../core/fields';
import { listRecords } from '../../core/listing';
import { listeners, userChannel } from '../../core/realtime';
import type { Row } from '../../core/store';
import { type FeedRow, feedTable } from '../../core/tables';
import { userTable } from '../../core/user';
import { feedAnswer } from './feed-answer.part';
import { feedNews } from './feed-news.part';
import { feedSubject } from './feed-subject.part';
import { hideNames } from './hidden-names';

/** Everybody has marks of their own. */
export const views = table<Row & { feed_id: number; user_id: number }>('feed_view');

const isViewed = ({ id, caused_by, created_at }: FeedRow, { me, store }: Call): boolean =>
  // Whoever joins a team later has nothing to catch up with.
  caused_by === me.id || created_at < me.created_at || store.by(views, 'feed_id', id).some(({ user_id }) => user_id === me.id);

/** By anybody who reads it. */
export const isSeen = ({ store }: Pick<Call, 'store'>, feedId: number): boolean => store.by(views, 'feed_id', feedId).length > 0;

/** As it was then, and what has become of the records since. */
function detailsOf(item: FeedRow, call: Call): FeedRow['details'] {
  const { details } = item;
  const subjects = call.registry.of(feedSubject).filter(({ key }) => details[key]);
  const now = subjects.map(({ key, read }) => read(Number(details[key]), call, item) ?? { [key]: null });
  return hideNames(item, Object.assign({}, details, ...now) as FeedRow['details'], call);
}

export const feeds = resource<FeedRow, FeedRecord>({
  type: 'feed',
  property: 'property_id',
  visible: ({ accountId, user_id, section }, call) =>
    accountId === call.me.accountId && (user_id ? user_id === call.me.id : !section || call.may(section, 'view')),
  hidden: { user_id: true, section: true, property_id: true, caused_by: true, once: true },
  attributes: { details: detailsOf, is_viewed: isViewed },
});

const feedOf = (call: Call): FeedRow[] => [...call.rowsBy(feeds, 'accountId', call.me.accountId)].reverse();

function view(call: Call, item: FeedRow): void {
  if (!isViewed(item, call)) call.store.add(views, { feed_id: item.id, user_id: call.me.id });
}

function answer(call: Call): void {
  const item = call.row(feeds);
  const { action } = call.body({ action: choice(Object.values(FeedAction)) });
  const found = call.registry.of(feedAnswer).find((each) => each.action === action);
  if (!found) throw notFound();
  found.answer(call, item);
  view(call, item);
}

export const feedRoutes = routes((api) => {
  api.get('/feeds', (call) => listRecords(call, feeds, undefined, feedOf(call)));
  api.put('/feeds/viewed', (call) => feedOf(call).forEach((item) => view(call, item)));
  api.put('/feeds/:id/viewed', (call) => view(call, call.row(feeds)));
  api.put('/feeds/:id', answer);
  /** Somebody has followed an offer, which is all that is known of it. */
  api.post('/feeds/:id/click', (call) => {
    call.body({ url: optional(text(2000)) });
    view(call, call.row(feeds));
  });
});

export const feedCounters = counters([feedTable, views], {
  [CounterType.Feeds]: (call) => feedOf(call).filter((item) => !isViewed(item, call)).length,
});

export const viewsOfFeed = goesWith(feedTable, views, 'feed_id');
export const feedOfUser = goesWith(userTable, feedTable, 'accountId');

/** What changes in many places is told here, and open pages show it at once. */
export const toldFeeds = beforeTelling((work) => {
  for (const { tell } of work.registry.of(feedNews)) tell(work);
  const items = work.changed(feedTable).filter(({ id }) => work.store.find(feedTable, id) && !work.former(feedTable, id));
  if (!items.length) return;
  for (const userId of listeners(work.data)) {
    const reader = callAs(work, { userId, host: '' });
    if (reader.user && items.some((item) => reader.sees(feeds, item))) work.emit(userChannel(userId), FeedEvent.Created, {});
  }
});
