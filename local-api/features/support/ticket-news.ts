/*
 * Works out who has to hear of a change to tickets or their comments, and tells them. The rows are
 * compared with what they were before the work: answers turns what has newly arrived from staff
 * into feed entries and mail, toldTickets sends realtime events to users and staff, and
 * ticketCounters counts what waits. The first two share justSent, so a scheduled comment counts at
 * the moment it stops being unsent, not when it is written.
 */
import { SocketEvent } from '@app/core/realtime/socket-event';
import { CounterType } from '@app/core/counters/counter-type';
import { NotificationGroupKey } from '@app/features/account-settings/api/notification-group-key';
import { FeedType } from '@app/features/feed/api/feed-type';
import { toTypedText } from '@app/features/messenger/api/message-text';
import { TicketEvent, TicketNotificationType, type ToldComment } from '@app/features/support/api/ticket-event';
import { TicketStatus } from '@app/features/support/api/ticket-terms';
import type { Call } from '../../core/call';
import { callAs } from '../../core/call-as';
import { beforeTelling, counters } from '../../core/feature';
import { listeners, userChannel } from '../../core/realtime';
import { fullName, isStaff, userTable } from '../../core/user';
import type { Work } from '../../core/work';
import { changesOf } from '../feed/changes';
import { feedNews } from '../feed/feed-news.part';
import { type CommentRow, type TicketRow, areListed, comments, isUnsent, mayReadDesk, tickets } from './tickets';

const MODERATORS = 'private-moderators';

/** Comments that somebody can read now, and couldn't before. */
const justSent = (work: Work): CommentRow[] =>
  changesOf(work, comments).flatMap(({ now, before }) => (!isUnsent(now) && (!before || isUnsent(before)) ? now : []));

/**
 * A sender who can't be found counts as not staff.
 */
const isFromStaff = (work: Work, userId: number): boolean => {
  const user = work.store.find(userTable, userId);
  return !!user && isStaff(user);
};

/** Only once it has arrived: neither what is scheduled nor what staff change for themselves. */
export const answers = feedNews((work) => {
  // Counts a ticket written for somebody else, either new and unscheduled or one whose send_at has
  // just been emptied. A later change of status doesn't count again, as send_at was already empty
  // before.
  const begun = changesOf(work, tickets).flatMap(({ now: ticket, before }) =>
    ticket.sender_id !== ticket.receiver_id && !ticket.send_at && (!before || before.send_at) ? { ticket, message: ticket.message } : [],
  );
  const answered = justSent(work).flatMap(({ message, parent_id, sender_id }) => {
    // A comment on a ticket that is itself still scheduled stays silent, even if the comment
    // isn't.
    const ticket = isFromStaff(work, sender_id) ? work.store.find(tickets, parent_id) : undefined;
    return ticket && !ticket.send_at ? { ticket, message } : [];
  });
  // One entry for each ticket, and the last message wins: a ticket that arrives together with a
  // comment is announced with the comment's text.
  const said = new Map([...begun, ...answered].map(({ ticket, message }) => [ticket, message]));
  for (const [{ id, receiver_id }, message] of said) {
    // Closing tags become breaks so that paragraphs don't run together: '<p>One</p><p>Two</p>'
    // turns into '<p>One<br><p>Two<br>'. The trim takes off what the last break leaves.
    const mailed = { about: NotificationGroupKey.Communication, more: toTypedText(message.replace(/<\/(?:p|li)>/g, '<br>')).trim() };
    work.notify(receiver_id, FeedType.NewFeedbackFromSupport, { id }, mailed);
  }
});

/** What its user sees of a ticket. */
const told = ({ rating, send_at, status, support_id }: TicketRow): string => JSON.stringify([rating, send_at, status, support_id]);

/** Whatever happens to a ticket, whoever does it, and also when a job does. */
export const toldTickets = beforeTelling((work) => {
  const changes = changesOf(work, tickets);
  const sent = justSent(work);
  const ofComments = work.changed(comments).map(({ parent_id }) => parent_id);
  // All tickets touched in any way, notes and drafts included. Only readers of the desk are told
  // from this set.
  const ids = new Set([...work.changed(tickets).map(({ id }) => id), ...ofComments]);
  if (!ids.size) return;
  // For everybody else a change counts only if told differs or a comment was sent. A new priority,
  // for instance, is in ids but not here, so users can't notice that staff have noted something.
  const forUsers = new Set([
    ...changes.flatMap(({ now, before }) => (before && told(before) === told(now) ? [] : now.id)),
    ...sent.map(({ parent_id }) => parent_id),
  ]);
  const readers = [...listeners(work.data)].map((userId) => callAs(work, { userId, host: '' })).filter(({ user }) => user);
  for (const reader of readers) {
    const seen = [...(mayReadDesk(reader) ? ids : forUsers)].filter((id) => {
      // A removed ticket is no longer in the store, so its former row is used to ask who could see
      // it.
      const ticket = work.store.find(tickets, id) ?? work.former(tickets, id);
      return ticket && reader.sees(tickets, ticket);
    });
    // Only the id is sent, so the event itself gives away nothing of the ticket.
    for (const id of seen) work.emit(userChannel(reader.me.id), TicketEvent.Changed, { id });
  }
  for (const { now, before } of changes) {
    if (!before && now.status === TicketStatus.New)
      notifyDesk(work, now, { type: TicketNotificationType.NewTicketAdded, feedback: { id: now.id } });
  }
  for (const comment of sent) {
    const notification = { type: TicketNotificationType.TicketNewComment, comment: tellComment(work, comment) };
    const ticket = work.store.find(tickets, comment.parent_id);
    // The ticket may have gone in the same work, and then there is nobody to tell.
    if (!ticket) continue;
    notifyDesk(work, ticket, notification);
    // Also where its own writer has a second page open.
    if (!ticket.send_at) work.emit(userChannel(ticket.receiver_id), SocketEvent.BroadcastNotificationCreated, notification);
  }
});

/** Staff of all organizations listen there, and each hears of the own. */
const notifyDesk = (work: Work, ticket: TicketRow, notification: object): void =>
  work.emit(MODERATORS, SocketEvent.BroadcastNotificationCreated, notification, (userId = 0) => {
    // Asked anew for each listener with their own rights; one without a known user hears nothing.
    const reader = callAs(work, { userId, host: '' });
    return !!reader.user && reader.sees(tickets, ticket);
  });

function tellComment(work: Work, comment: CommentRow): ToldComment {
  const sender = work.store.find(userTable, comment.sender_id);
  // Files and video are read with the rights of the comment's sender, so one notification can be
  // made for all who receive it.
  const reader = callAs(work, { userId: comment.sender_id, host: '' });
  const { files = [], video = null } = reader.record(comments, comment, ['files', 'video']) as Partial<ToldComment>;
  const { id, created_at, message, parent_id, sender_id, updated_at } = comment;
  return {
    id,
    created_at,
    message,
    parent_id,
    sender_id,
    updated_at,
    files,
    video,
    sender: sender ? { id: sender.id, name: fullName(sender) } : null,
  };
}

const waits = [TicketStatus.New, TicketStatus.Unresolved];

/** Those that wait for staff. */
export const ticketCounters = counters([tickets], {
  // Those who may not read the desk get 0 rather than an error. For the others areListed comes
  // first, so the number agrees with their own list.
  [CounterType.Feedback]: (call: Call) =>
    mayReadDesk(call)
      ? call.store
          .all(tickets)
          .filter(areListed(call))
          .filter(({ status }) => waits.includes(status)).length
      : 0,
});
