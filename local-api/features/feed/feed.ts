import { CounterType } from '@app/core/counters/counter-type';
import { portalOf } from '@app/core/portals/portal';
import type { NotificationGroupKey } from '@app/features/account-settings/api/notification-group-key';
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
import { type AboutNews, inform } from '../../core/sending';
import type { Row } from '../../core/store';
import { type FeedRow, type News, feedTable } from '../../core/tables';
import { type User, isWithdrawn, userTable } from '../../core/user';
import type { Audience, Work } from '../../core/work';
import { isInvited } from '../accounts/users';
import { feedAnswer } from './feed-answer.part';
import { feedNews } from './feed-news.part';
import { feedSubject } from './feed-subject.part';
import { hideNames, seesAllNames } from './hidden-names';
import { confirmed, newsSwitches } from './news-switches';
import { newsText } from './news-text';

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
    accountId === call.me.accountId && (!user_id || user_id === call.me.id) && (!section || call.may(section, 'view')),
  hidden: { user_id: true, section: true, property_id: true, caused_by: true, once: true, more: true, about: true },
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

/** Whoever has an open account and may see it, but has not brought it about: each with their own eyes, and what this work has changed. */
function readersOf(work: Work, item: Pick<FeedRow, 'accountId' | 'caused_by' | 'property_id' | 'section' | 'user_id'>): Call[] {
  const people = item.user_id ? [item.user_id] : work.store.by(userTable, 'accountId', item.accountId).map(({ id }) => id);
  return people
    .filter((id) => id !== item.caused_by && !isWithdrawn(id, work.store) && !isWithdrawn(item.accountId, work.store))
    .map((userId) => Object.assign(callAs(work, { userId, host: work.data.host ?? '' }), { store: work.store }))
    .filter((reader) => !isInvited(reader.me) && reader.sees(feeds, item as FeedRow));
}

type MailedNews = News & { readonly days?: number };

/**
 * An e-mail about something for which the feed has no kind, to one person or to all of a team who may see it: by their own switches, if
 * there is one for it, and not to whoever has brought it about. `link` is a path of the application. Where a team reads of tenants, the
 * text is a function of its reader: `(reader) => ({ subject: `${tenantFor(reader, name)} has signed`, … })`.
 */
export function mailNews(
  work: Work,
  whom: number | Audience,
  about: NotificationGroupKey | null,
  news: MailedNews | ((reader: Call) => MailedNews),
): void {
  const audience: Audience = typeof whom === 'number' ? { accountId: whom, user_id: whom } : whom;
  const { user_id = null, section = null, property_id = null } = audience;
  const account = work.store.find(userTable, audience.accountId);
  if (!account) return;
  const readers = readersOf(work, { accountId: account.accountId, section, property_id, user_id, caused_by: work.actor });
  for (const reader of readers) {
    inform(work, reader.me, [{ ...(about && { about }), ...(typeof news === 'function' ? news(reader) : news) }]);
  }
}

/** What is new under the bell, to whoever sees it there and wants it. */
function mailItems(work: Work, items: readonly FeedRow[]): void {
  const told = new Map<number, { user: User; news: AboutNews[] }>();
  for (const item of items) {
    const portal = portalOf(work.store.find(userTable, item.accountId)?.role);
    const about = item.about === undefined && portal && portal !== 'staff' ? newsSwitches[portal][item.type] : item.about;
    if (!about) continue;
    const { num_days, count_days = num_days } = item.details;
    for (const reader of readersOf(work, confirmed.includes(item.type) ? { ...item, caused_by: null } : item)) {
      const known = told.get(reader.me.id) ?? { user: reader.me, news: [] };
      const shown = item.user_id || seesAllNames(reader) ? item : { ...item, more: undefined };
      known.news.push({ about, days: Number(count_days ?? 0), ...newsText(shown, detailsOf(item, reader), reader.me, work.store) });
      told.set(reader.me.id, known);
    }
  }
  for (const { user, news } of told.values()) inform(work, user, news);
}

/** What changes in many places is told here, and open pages show it at once. */
export const toldFeeds = beforeTelling((work) => {
  for (const { tell } of work.registry.of(feedNews)) tell(work);
  const items = work.changed(feedTable).filter(({ id }) => work.store.find(feedTable, id) && !work.former(feedTable, id));
  if (!items.length) return;
  mailItems(work, items);
  for (const userId of listeners(work.data)) {
    const reader = callAs(work, { userId, host: '' });
    if (reader.user && items.some((item) => reader.sees(feeds, item))) work.emit(userChannel(userId), FeedEvent.Created, {});
  }
});
