/*
 * Adds, changes and removes the messages of a support ticket, and keeps the status of the ticket
 * in step with them. A message goes out at once, waits as a draft, or waits for its time; settle
 * decides which, and sendReply finishes those with a time. The status moves only when a message is
 * really sent. What is unsent can still be changed or removed by staff.
 */
import { TicketStatusHelper } from '@app/features/support/api/ticket-status.helper';
import { TicketLimits, TicketStatus } from '@app/features/support/api/ticket-terms';
import type { Call } from '../../core/call';
import { invalid, notFound } from '../../core/errors';
import { job, routes } from '../../core/feature';
import { dateTime, idOf, maybe, optional, richText, yesNo } from '../../core/fields';
import type { Work } from '../../core/work';
import { isStaff } from '../../core/user';
import { fileSent, filesSent } from '../files/row-files';
import { type CommentRow, type TicketRow, commentFiles, comments, draftOf, isUnsent, mayReadDesk, tickets } from './tickets';
import { demandDesk, demandFuture, minutesUntil } from './ticket-routes';

const { InReview, ToDo, Unresolved } = TicketStatus;

const fields = {
  message: richText(TicketLimits.DESCRIPTION_CHARACTERS_LIMIT),
  files: filesSent,
  video: fileSent,
  send_at: maybe(dateTime),
  is_draft: optional(yesNo),
};

/** Whose turn it is follows from who has written last. */
function follow({ store }: Pick<Work, 'store'>, { id, status }: TicketRow, isOfStaff: boolean): void {
  // Other statuses stay as they are, so a second reply in a row changes nothing.
  if (isOfStaff && [ToDo, Unresolved].includes(status)) store.change(tickets, id, { status: InReview });
  if (!isOfStaff && status === InReview) store.change(tickets, id, { status: Unresolved });
}

/** A reply whose time has come. Its ticket may have ended meanwhile, and stays so. */
export const sendReply = job<{ id: number; send_at: string }>('send a reply', ({ id, send_at }, work) => {
  const comment = work.store.find(comments, id);
  const ticket = work.store.find(tickets, comment?.parent_id);
  // Changing a reply plans another job and leaves the old one. If 10:00 becomes 12:00, the job for
  // 10:00 finds a different time and stops; so does one whose reply is gone or sent.
  if (!ticket || comment?.send_at !== send_at) return;
  // The reply bears the time it was planned for, even if the job runs later. Without a send_at it
  // no longer counts as waiting.
  work.store.change(comments, id, { send_at: null, created_at: send_at, updated_at: send_at });
  follow(work, ticket, true);
});

function demandOpen({ status }: TicketRow): void {
  if (TicketStatusHelper.cannotChangeData(status)) throw invalid({}, 'This ticket has been resolved. Please open a new one.');
}

const tell = (call: Call, comment: CommentRow) => call.record(comments, comment, ['sender', 'files', 'video']);

/** At once, at its time, or not before somebody sends it. */
function settle(call: Call, ticket: TicketRow, comment: CommentRow): void {
  const { id, send_at } = comment;
  // The ticket isn't touched yet: sendReply calls follow when the time comes.
  if (send_at) call.later(sendReply, minutesUntil(call, send_at), { id, send_at });
  else if (!comment.is_draft) follow(call, ticket, isStaff(call.me));
}

function add(call: Call): object {
  const { feedback_id, message, files, video, send_at, is_draft } = call.body({ feedback_id: idOf('feedback'), ...fields });
  const ticket = call.row(tickets, feedback_id);
  const isOfStaff = isStaff(call.me);
  demandOpen(ticket);
  if (isOfStaff) {
    demandDesk(call);
    if (!ticket.support_id) throw invalid({}, 'Add an assignee to reply.');
    // One draft at a time for a ticket, so two colleagues don't answer side by side.
    if (draftOf(ticket, call.store)) {
      throw invalid({}, 'A colleague has begun a reply already. Open the ticket again to go on with it.');
    }
    demandFuture(call, send_at);
  }
  const comment = call.store.add(comments, {
    parent_id: ticket.id,
    sender_id: call.me.id,
    message,
    created_at: call.now,
    updated_at: call.now,
    // Users write for now.
    send_at: (isOfStaff && send_at) || null,
    is_draft: isOfStaff && !!is_draft && !send_at,
  });
  // Files are kept under the id of the comment, so it has to be added first.
  commentFiles.keep(call, comment.id, { files, video });
  settle(call, ticket, comment);
  return tell(call, comment);
}

/** What has been sent stays as it was read. */
function unsentIn(call: Call): CommentRow {
  // Comes before demandDesk, so that whoever can't read the desk is told that nothing is there.
  if (!mayReadDesk(call)) throw notFound();
  demandDesk(call);
  const comment = call.row(comments);
  if (!isUnsent(comment)) throw invalid({}, 'This reply has been sent already.');
  return comment;
}

function change(call: Call): object {
  const { id, parent_id } = unsentIn(call);
  const ticket = call.row(tickets, parent_id);
  const { message, files, video, send_at, is_draft } = call.body(fields);
  demandOpen(ticket);
  demandFuture(call, send_at);
  // The whole reply is replaced: without a send_at in the body, an earlier time is cleared. A time
  // wins over is_draft if both are sent.
  const comment = call.store.change(comments, id, {
    message,
    // Whoever goes on with a colleague's reply answers for it.
    sender_id: call.me.id,
    created_at: call.now,
    updated_at: call.now,
    send_at: send_at ?? null,
    is_draft: !!is_draft && !send_at,
  });
  commentFiles.keep(call, id, { files, video });
  settle(call, ticket, comment);
  return tell(call, comment);
}

export const commentRoutes = routes((api) => {
  api.post('/feedbacks/comments', add);
  api.put('/feedbacks/comments/:id', change);
  // unsentIn runs first and throws for a reply that has been sent, so that one is never removed.
  api.delete('/feedbacks/comments/:id', (call) => call.removeWhole(comments, unsentIn(call).id));
});
