import { type NotificationAction, notificationActions } from '@app/features/account-settings/api/notification-preferences';
import { FeedRoute } from '@app/features/feed/api/feed-route';
import { type Subject, waitOf, waysTo } from './preferences';
import { type Mail, jobTable, pushTable, sessionTable, waitingNewsTable } from './tables';
import type { User } from './user';
import type { Work } from './work';

type Content = Omit<Mail, 'id' | 'sent_at' | 'to' | 'way'>;
export type AboutNews = Content & Subject;

/** The most messages that one piece of work sends to one reader. */
const MOST_AT_ONCE = 5;
const MOST_TOGETHER = 50;

/** The job that sends what has waited. */
export const WAITED = 'send news that have waited';

/** What somebody hears, by their own switches: now, or on the morning that they have chosen. More than a few things at once come as one. */
export function inform(work: Work, user: User, news: readonly AboutNews[]): void {
  const now: AboutNews[] = [];
  for (const each of news) {
    if (!waysTo(user, each, work.store).length) continue;
    const due = waitOf(user, each.about, work.store, work.time);
    if (due) keepUntil(due, work, user, each);
    else now.push(each);
  }
  if (now.length > MOST_AT_ONCE) deliver(work, user, now);
  else for (const each of now) deliver(work, user, [each]);
}

function keepUntil(due: number, { store }: Work, { id: userId }: User, news: AboutNews): void {
  const isFirst = !store.by(waitingNewsTable, 'userId', userId).some((other) => other.due === due);
  store.add(waitingNewsTable, { ...news, userId, due });
  if (isFirst) store.add(jobTable, { name: WAITED, payload: userId, due });
}

/** All of it together, on each way that is wanted for it. */
export function deliver(work: Work, user: User, news: readonly AboutNews[]): void {
  for (const way of notificationActions) {
    const wanted = news.filter((each) => waysTo(user, each, work.store).includes(way));
    if (!wanted.length) continue;
    const content = contentOf(wanted);
    for (const to of addressesOf(user, way, work))
      work.post({ ...content, to, ...(way !== 'email' && { way, organization: user.organization }) });
  }
}

function contentOf(news: readonly AboutNews[]): Content {
  const [{ days: _days, ...first }] = news as [AboutNews];
  if (news.length === 1) return first;
  return {
    subject: `${news.length} updates for you`,
    text: news.length > MOST_TOGETHER ? `The first ${MOST_TOGETHER} of them:` : '',
    link: FeedRoute.List,
    news: news.slice(0, MOST_TOGETHER).map(({ subject, text, link }) => ({ subject, text, ...(link && { link }) })),
  };
}

function addressesOf({ email, id, phone }: User, way: NotificationAction, { store, time }: Work): string[] {
  if (way === 'email') return [email];
  if (way === 'sms') return phone ? [phone] : [];
  // The next one who holds the phone reads nothing of theirs.
  const open = store.by(sessionTable, 'userId', id).filter(({ until }) => until > time);
  return open.flatMap((session) => store.by(pushTable, 'session_id', session.id)).map(({ uuid }) => uuid);
}
