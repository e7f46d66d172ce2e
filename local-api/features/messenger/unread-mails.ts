/*
 * Mails people the messages that they have left unread. A new message puts off a job by 15
 * minutes, and the job looks at the conversation as it is then, not as it was when the message
 * came. It mails all that is unread at once and notes in the person's mark how far they had read.
 * Until that point moves, the jobs of later messages find the note and send nothing.
 */
import { NotificationGroupKey as Key } from '@app/features/account-settings/api/notification-group-key';
import { mentionName, toTypedText } from '@app/features/messenger/api/message-text';
import { MessengerChannelName as Channel, MessengerThreadType as Type } from '@app/features/messenger/api/messenger-channel';
import { MessengerRoute } from '@app/features/messenger/api/messenger-route';
import type { Call } from '../../core/call';
import { callAs } from '../../core/call-as';
import { type Job, job } from '../../core/feature';
import { type AboutNews, inform } from '../../core/sending';
import { fullName, isWithdrawn, userTable } from '../../core/user';
import { isInvited } from '../accounts/users';
import { addedTo } from '../feed/changes';
import { feedNews } from '../feed/feed-news.part';
import { properties } from '../properties/properties';
import { newsIn, tellMessage, tellThread, titleOf } from './records';
import { type MessageRow, type ThreadRow, isOfTeam, markOf, messages, setMark, threads } from './threads';

const MINUTES = 15;

/** What the service writes itself has its own e-mail, or is none. */
export const newMessages = feedNews((work) => {
  for (const { id, system_type } of addedTo(work, messages)) if (!system_type) work.later(unreadMessage, MINUTES, id);
});

/** One for each conversation, until it is read. */
export const unreadMessage: Job<number> = job('mail an unread message', (id, work) => {
  const { store } = work;
  // A message that is gone by now leaves no thread, and the loop below has nobody to go through.
  const thread = store.find(threads, store.find(messages, id)?.thread_id);
  for (const person of thread?.people ?? []) {
    // In a team thread the people are user ids. Elsewhere they are account ids, and one account
    // can have several users.
    const users = isOfTeam(thread!) ? [person] : store.by(userTable, 'accountId', person).map((user) => user.id);
    const readers = users
      .filter((userId) => !isWithdrawn(userId, store))
      .map((userId) => callAs(work, { userId, host: '' }))
      .filter((reader) => reader.user && !isInvited(reader.user) && reader.sees(threads, thread!));
    // The mark belongs to the person, not to the single user, so the first reader speaks for all
    // of them.
    const unread = readers[0] ? newsIn(readers[0], thread!.id) : [];
    // Without a mark, read_to is 0 and mailed_at undefined, so the mail goes out and mailed_at
    // becomes 0. The next job finds 0 and 0, and stops.
    const { read_to = 0, mailed_at } = markOf(work, thread!.id, person) ?? {};
    if (mailed_at === read_to || !unread.some((each) => each.id === id)) continue;
    setMark(work, thread!.id, person, { mailed_at: read_to });
    for (const reader of readers) {
      const news = aboutUnread(reader, thread!, unread);
      if (news) inform(work, reader.me, [news]);
    }
  }
});

function aboutUnread(reader: Call, thread: ThreadRow, unread: readonly MessageRow[]): AboutNews | undefined {
  // Whoever was mentioned has an e-mail of that already.
  const mention = `>${mentionName(fullName(reader.me))}<`;
  // Worked out for each reader, as the mention to look for holds the reader's own name.
  const told = unread.filter(({ body, system_type }) => !system_type && !body.includes(mention)).map((row) => tellMessage(reader, row));
  if (!told.length) return undefined;
  const title = titleOf(tellThread(reader, thread));
  const channel = { [Type.MaintenanceRequests]: Channel.Workorders, [Type.MaintenanceRequestsBidding]: Channel.Biddings }[
    thread.type as string
  ];
  const names = [...new Set(told.map(({ sender_name }) => sender_name))].join(', ');
  const home = reader.seen(properties, thread.property_id)?.name;
  return {
    about: title ? Key.MaintenanceRequestMessage : Key.Communication,
    subject: `New from ${names}${title ? ` about “${title}”` : ''}${home ? `, ${home}` : ''}`,
    text: told.map(({ body, files }) => [toTypedText(body), ...files.map(({ name }) => name)].filter(Boolean).join('\n')).join('\n\n'),
    link: `${MessengerRoute.List}?threadId=${thread.id}${channel ? `&channel=${channel}` : ''}`,
  };
}
