/*
 * Describes tickets, their comments and their tags to the API: who sees a row, what goes out with
 * it, and how lists are filtered and sorted. Comments depend on the visibility of their ticket,
 * and unsent ones need the right to read the desk as well. The conversation, the waiting flags and
 * the filter by commentator all read through sentTo, so drafts and scheduled replies don’t count
 * in any of them. A field meant for the desk alone has to go through deskOnly in filters and
 * sorts, too, and not just in the attributes.
 */
import { TicketPermission } from '@app/back-office/shell/api/staff-permissions';
import { EntityKind } from '@app/core/model/entity-kind';
import { UserRoleHelper } from '@app/core/user/user-role';
import { type FeedbackRating, TicketJiraLinkType, TicketStatus, TicketWithMeta } from '@app/features/support/api/ticket-terms';
import type { TicketCommentRecord, TicketRecord, TicketTagRecord } from '@app/features/support/api/ticket';
import type { Call } from '../../core/call';
import { type RowOf, goesWith, resource, staysWithout } from '../../core/feature';
import { containing, during, onDemand, oneOf } from '../../core/rules';
import type { Row, Rows } from '../../core/store';
import { MILLISECONDS_PER_DAY } from '../../core/time';
import { type User, fullName, isStaff, userTable } from '../../core/user';
import { rowFiles } from '../files/row-files';
import { isListed } from '../staff-users/access';
import { looksAfter } from '../staff-users/looks-after';
import { timeline } from '../timeline/timeline.part';

export interface TicketRow extends RowOf<TicketRecord> {
  /** Of its customer. */
  readonly accountId: number;
  /**
   * The same as receiver_id if the customer wrote the ticket; otherwise somebody of the staff
   * wrote it to them.
   */
  readonly sender_id: number;
  readonly receiver_id: number;
  /**
   * Null as long as nobody looks after it.
   */
  readonly support_id: number | null;
  readonly category_id: number | null;
  readonly tag_ids: readonly number[];
}

export type CommentRow = Row & Omit<RowOf<TicketCommentRecord>, 'id'>;
export type TagRow = RowOf<TicketTagRecord>;

/** Of staff who wait with it, or aren't done yet. */
export const isUnsent = ({ is_draft, send_at }: Pick<CommentRow, 'is_draft' | 'send_at'>): boolean => is_draft || !!send_at;

export const mayReadDesk = ({ me }: Call): boolean => isStaff(me) && TicketPermission.view(me.role);

/**
 * Makes a getter for one field that gives null to everybody outside the desk. With the bare field
 * in a filter or sort, customers could tell a hidden priority from the hits or their order.
 */
const deskOnly =
  <Key extends keyof TicketRow>(key: Key) =>
  (ticket: TicketRow, call: Call): TicketRow[Key] | null =>
    mayReadDesk(call) ? ticket[key] : null;

/** Customers know those who answer them by their names. */
const closedPerson = (user: Row): object => {
  const { firstName, organization, role } = user as User;
  // The fields are named one by one, so whatever else the row of the user holds doesn’t go out.
  return { name: fullName(user as User), firstName, organization, role };
};

export const ticketFiles = rowFiles('feedback');
export const commentFiles = rowFiles('feedback_comment');

const videoOf = (rows: ReturnType<typeof rowFiles>) => ({
  of: 'file' as const,
  // The relation gives a list, but there is one video at most to show: the first is taken, and
  // null stands for none.
  made: (row: Row, call: Call) => rows.many('video').made(row, call)[0] ?? null,
});

/**
 * Finds a draft or a scheduled reply, whichever comes first. A second unsent comment on the same
 * ticket wouldn’t show up here.
 */
export const draftOf = ({ id }: Row, store: Rows): CommentRow | undefined => store.by(comments, 'parent_id', id).find(isUnsent);

/** As the conversation goes. */
export const sentTo = ({ id }: Row, store: Rows): CommentRow[] =>
  store
    .by(comments, 'parent_id', id)
    .filter((comment) => !isUnsent(comment))
    .sort((one, other) => one.updated_at.localeCompare(other.updated_at) || one.id - other.id);

const isOfStaff = ({ sender_id }: CommentRow, store: Rows): boolean => UserRoleHelper.isAdminRole(store.find(userTable, sender_id)?.role);

/** Nobody of the staff has written yet. */
const isUnanswered = (ticket: TicketRow, { store }: Call): boolean =>
  ticket.sender_id === ticket.receiver_id &&
  [TicketStatus.New, TicketStatus.ToDo].includes(ticket.status) &&
  !sentTo(ticket, store).some((comment) => isOfStaff(comment, store));

/** For a day and longer, the user has had the last word. */
function isWaiting(ticket: TicketRow, { store, time }: Call): boolean {
  // In any other status, such as InReview or Resolved, nobody counts as waiting, whoever wrote
  // last.
  if (![TicketStatus.New, TicketStatus.ToDo, TicketStatus.Unresolved].includes(ticket.status)) return false;
  const last = sentTo(ticket, store).at(-1);
  // Without comments the ticket itself is the last word, and it is the customer’s only if they
  // wrote it themselves.
  if (last ? isOfStaff(last, store) : ticket.sender_id !== ticket.receiver_id) return false;
  // Written at 10:00, it counts as waiting from just after 10:00 on the next day; exactly 24 hours
  // are not enough yet.
  return Date.parse(`${(last ?? ticket).created_at}Z`) < time - MILLISECONDS_PER_DAY;
}

export const comments = resource<CommentRow, TicketCommentRecord>({
  type: 'feedback_comment',
  // A comment is never seen without its ticket, and one whose ticket is gone is seen by nobody.
  // The check for unsent ones comes on top, since the customer does see the ticket.
  visible: (comment, call) => {
    const ticket = call.store.find(tickets, comment.parent_id);
    return !!ticket && call.sees(tickets, ticket) && (!isUnsent(comment) || mayReadDesk(call));
  },
  relations: {
    sender: { of: 'user', one: 'sender_id', closed: closedPerson },
    files: commentFiles.many('files'),
    video: videoOf(commentFiles),
  },
});

export const tags = resource<TagRow, TicketTagRecord>({ type: 'tag', visible: (_tag, call) => mayReadDesk(call) });

export const tickets = resource<TicketRow, TicketRecord>({
  type: 'feedback',
  // A team has no tickets together: each of them knows what they have asked.
  visible: ({ receiver_id, send_at }, call) => {
    // For its receiver a scheduled ticket doesn’t exist yet; it appears once sendTicket has
    // cleared send_at.
    if (!isStaff(call.me)) return receiver_id === call.me.id && !send_at;
    const customer = call.store.find(userTable, receiver_id);
    // Staff need the right to view and have to look after the customer. If the receiver can’t be
    // found, none of them sees the ticket.
    return !!customer && mayReadDesk(call) && looksAfter(call, customer);
  },
  hidden: { sender_id: true, receiver_id: true, support_id: true, category_id: true, tag_ids: true },
  attributes: {
    priority: deskOnly('priority'),
    jira_link: deskOnly('jira_link'),
    is_enabled_reminder: deskOnly('is_enabled_reminder'),
  },
  relations: {
    files: ticketFiles.many('files'),
    video: videoOf(ticketFiles),
    sender: { of: 'user', one: 'sender_id', closed: closedPerson },
    receiver: { of: 'user', one: 'receiver_id' },
    support: { of: 'user', one: 'support_id', closed: closedPerson },
    comments: { of: 'feedback_comment', found: (ticket, { store }) => sentTo(ticket, store) },
    draft_comment: { of: 'feedback_comment', found: (ticket, { store }) => draftOf(ticket, store) },
    tags: { of: 'tag', many: 'tag_ids' },
    meta: {
      of: 'feedback_meta',
      attributes: {
        is_first_reply_needed: onDemand(
          TicketWithMeta.IsFirstReplyNeeded,
          (ticket, call) => mayReadDesk(call) && isUnanswered(ticket, call) && isWaiting(ticket, call),
        ),
        is_replying_needed: onDemand(TicketWithMeta.IsReplyingNeeded, (ticket, call) => mayReadDesk(call) && isWaiting(ticket, call)),
      },
    },
  },
  filters: {
    search: containing((ticket) => [String(ticket.id), ticket.subject, ticket.message.replace(/<[^<>]*>/g, ' ')]),
    statuses: oneOf(({ status }) => status),
    date: during(({ created_at }) => created_at),
    type: oneOf(({ type }) => type),
    user_role: (ticket, asked, { store }) => store.find(userTable, ticket.receiver_id)?.role === asked,
    // Both sides become text, so 2 and “2” match. Outside the desk the left side is “null”, so
    // asking for a real priority finds nothing.
    priority: (ticket, asked, call) => String(deskOnly('priority')(ticket, call)) === String(asked),
    commentator_id: (ticket, asked, { store }) => sentTo(ticket, store).some(({ sender_id }) => sender_id === Number(asked)),
    support_ids: oneOf(({ support_id }) => support_id ?? 0),
    // Linked finds tickets with a link, and any other value those without. Outside the desk every
    // ticket counts as one without.
    jira_link_type: (ticket, asked, call) => !!deskOnly('jira_link')(ticket, call) === (asked === TicketJiraLinkType.Linked),
    // One id and a list of ids are both accepted, as flat makes a list of either. A single tag in
    // common is enough.
    tag_ids: ({ tag_ids }, asked, call) => mayReadDesk(call) && [asked].flat().some((id) => tag_ids.includes(Number(id))),
    receiver_id: oneOf(({ receiver_id }) => receiver_id),
    rating: oneOf(({ rating }) => rating ?? (0 as FeedbackRating)),
  },
  sorts: { created_at: ({ created_at }) => created_at, priority: (ticket, call) => deskOnly('priority')(ticket, call) },
});

/** For lists and figures: of the organization that staff have chosen. */
export function areListed(call: Call): (ticket: TicketRow) => boolean {
  // Worked out once and reused for each ticket of the list. Callers who aren’t staff pass with
  // every ticket here, so this can’t stand in for the check of who may see a row.
  const isOurs = isListed(call);
  return ({ receiver_id }) => !isStaff(call.me) || isOurs(call.store.find(userTable, receiver_id)!);
}

export const ticketsOfUser = goesWith(userTable, tickets, 'receiver_id');
/**
 * A ticket can do without an assignee, as support_id may be null, but not without its receiver.
 */
export const ticketsWithoutAssignee = staysWithout(userTable, tickets, 'support_id');
export const commentsOfTicket = goesWith(tickets, comments, 'parent_id');

/** What staff have done with it. Its user never reads it. */
export const ticketTimeline = timeline(EntityKind.Feedback, tickets, { staff: (_ticket, call) => mayReadDesk(call) });
