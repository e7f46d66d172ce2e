/*
 * Takes in support tickets and carries them through their life: writing, assigning, changing,
 * rating, untagging and removing. Rights and status rules are checked before a row is changed, and
 * what the desk does with assignee, status and priority leaves a trace in the timeline. Later
 * status changes by customers, by the desk and by an assignment go through moveTo, so they are
 * traced in the same way. A ticket with a send_at is stored at once, and a delayed job clears that
 * field when the time comes, which is what lets its receiver see it.
 */
import { TicketPermission, TicketRemovalPermission } from '@app/back-office/shell/api/staff-permissions';
import { EntityKind } from '@app/core/model/entity-kind';
import { TimelineAction } from '@app/features/calendar/timeline/api/timeline';
import { maintenancePriorityI18n } from '@app/features/maintenance/api/maintenance-labels';
import { Priority } from '@app/features/maintenance/api/maintenance-terms';
import { TicketStatusHelper } from '@app/features/support/api/ticket-status.helper';
import {
  FeedbackRating,
  TicketBrowserType,
  TicketDeviceType,
  TicketLimits,
  TicketStatus,
  TicketType,
} from '@app/features/support/api/ticket-terms';
import { ticketDeskStatusLabels } from '@app/features/support/api/ticket-labels';
import { canBeChangedStatus, transitionalStatuses } from '@app/features/support/api/ticket-transitions';
import type { Call } from '../../core/call';
import { forbidden, invalid, notFound } from '../../core/errors';
import { job, routes, table } from '../../core/feature';
import { choice, dateTime, idOf, list, maybe, numbersOf, optional, richText, text, whole, yesNo } from '../../core/fields';
import type { Row } from '../../core/store';
import { fullName, isStaff, userTable } from '../../core/user';
import { fileSent, filesSent } from '../files/row-files';
import { customerIn } from '../staff-users/access';
import { mayTakeOver } from '../staff-users/looks-after';
import { remember } from '../timeline/history';
import { helpCategories } from './help-center';
import { type TicketRow, areListed, mayReadDesk, ticketFiles, tickets } from './tickets';

/**
 * Asks for the right to manage, while mayReadDesk asks for the right to view, so the two can
 * differ for the same person.
 */
export const mayWork = ({ me }: Call): boolean => isStaff(me) && TicketPermission.manage(me.role);

/**
 * Throws instead of answering, so it has to stand before the first write of a handler.
 */
export function demandDesk(call: Call): void {
  if (!mayWork(call)) throw forbidden();
}

/** A time that has passed would send it at once, which is another button. */
export function demandFuture(call: Call, moment: string | null | undefined): void {
  // Both times are compared as text, which works because they are written alike from year down to
  // second. A moment equal to now counts as passed; null and undefined go through, for a ticket
  // that is sent at once.
  if (moment && moment <= call.now) throw invalid({ send_at: 'This time has passed. Please choose a later one.' });
}

const isTaskLink = (link: string | null | undefined): boolean => !link || (/^https?:\/\//i.test(link) && URL.canParse(link));

/**
 * Stored times name no zone, so the Z makes Date.parse read them as UTC and not as local time. A
 * moment 90 seconds ahead gives 1.5, and one that has passed gives 0 instead of a negative delay.
 */
export const minutesUntil = (call: Call, moment: string): number => Math.max(0, (Date.parse(`${moment}Z`) - call.time) / 60_000);

const device = maybe(text(TicketLimits.DEVICE_CHARACTERS_LIMIT));
/**
 * The type leaves out System, which create sets itself for tickets of staff.
 */
const fields = {
  subject: text(TicketLimits.TITLE_CHARACTERS_LIMIT),
  message: richText(TicketLimits.DESCRIPTION_CHARACTERS_LIMIT),
  type: optional(choice([TicketType.Problem, TicketType.Idea])),
  status: optional(choice(numbersOf<TicketStatus>(TicketStatus))),
  device_type: maybe(choice(numbersOf<TicketDeviceType>(TicketDeviceType))),
  browser: maybe(choice(numbersOf<TicketBrowserType>(TicketBrowserType))),
  device_model: device,
  device_system: device,
  category_id: maybe(whole(1, 1e9)),
  files: filesSent,
  video: fileSent,
  receiver_id: optional(idOf('user')),
  send_at: maybe(dateTime),
  priority: optional(choice(numbersOf<Priority>(Priority))),
  jira_link: maybe(text(2000)),
  is_enabled_reminder: optional(yesNo),
  tag_ids: optional(list(idOf('tag'))),
};

/**
 * Spread first into a new row, so that whatever create sets after it wins. A status, priority or
 * tag list in the body of a new ticket has no effect, because create doesn’t copy them from there.
 */
const nothing = {
  status: TicketStatus.New,
  rating: null,
  priority: Priority.Normal,
  jira_link: null,
  is_enabled_reminder: false,
  device_type: null,
  browser: null,
  device_model: null,
  device_system: null,
  category_id: null,
  tag_ids: [],
  send_at: null,
};

/** A ticket whose time has come. */
export const sendTicket = job<{ id: number; send_at: string }>('send a ticket', ({ id, send_at }, work) => {
  // The job brings along the time it was planned for and acts only while the row still has the
  // same one. A ticket that has been removed, sent or given another time is left alone. The
  // planned time becomes created_at, so the ticket counts as written when it reached its receiver.
  const ticket = work.store.find(tickets, id);
  if (ticket?.send_at === send_at) work.store.change(tickets, id, { send_at: null, created_at: send_at });
});

/** Takes it over and leaves a trace. */
export function moveTo(call: Call, ticket: TicketRow, status: TicketStatus): TicketRow {
  // The same status again changes nothing and leaves no trace. Rights and allowed transitions are
  // not checked here; callers have to do that first.
  if (status === ticket.status) return ticket;
  remember(call, EntityKind.Feedback, ticket.id, TimelineAction.ChangedStatus, { text: ticketDeskStatusLabels[status] });
  return call.store.change(tickets, ticket.id, { status });
}

function assign(call: Call): void {
  demandDesk(call);
  const ticket = call.row(tickets);
  const { support_id } = call.body({ support_id: idOf('user') });
  const support = call.store.find(userTable, support_id)!;
  // The chosen person needs the right to manage as well, and mayTakeOver has to agree for the
  // receiver of this ticket. The check above was about the caller.
  if (!TicketPermission.manage(support.role) || !mayTakeOver(support, call.store.find(userTable, ticket.receiver_id))) {
    throw invalid({ support_id: 'Only staff who answer tickets can look after one.' });
  }
  if (TicketStatusHelper.cannotChangeData(ticket.status)) throw invalid({}, 'This ticket has ended already.');
  // Choosing the present assignee again ends here, so the timeline doesn’t fill up with repeated
  // entries.
  if (support_id === ticket.support_id) return;
  remember(call, EntityKind.Feedback, ticket.id, TimelineAction.Assigned, { text: fullName(support) });
  const assigned = call.store.change(tickets, ticket.id, { support_id });
  if (TicketStatusHelper.isNew(assigned.status)) moveTo(call, assigned, TicketStatus.ToDo);
}

/** Their users end tickets; all else that can be changed belongs to the desk. */
function change(ticket: TicketRow, sent: Partial<TicketRow>, call: Call): TicketRow {
  const { status } = sent;
  const refused = () => invalid({ status: 'This status can’t be chosen any more. Somebody may have changed it meanwhile.' });
  // Customers may only choose Resolved, and only while the ticket can still be changed. Other
  // fields they send are ignored without an error.
  if (!isStaff(call.me)) {
    if (status === undefined) return ticket;
    if (status !== TicketStatus.Resolved || !TicketStatusHelper.canChangeData(ticket.status)) throw refused();
    return moveTo(call, ticket, status);
  }
  demandDesk(call);
  const { is_enabled_reminder, jira_link, priority, tag_ids } = sent;
  if (!isTaskLink(jira_link)) throw invalid({ jira_link: 'Enter an address that begins with https://' });
  // The new status has to be offered from the present one, and somebody has to be assigned
  // already. Sending the present status along skips both tests, so a form that sends all its
  // values back isn’t refused.
  if (status !== undefined && status !== ticket.status) {
    const isOffered = canBeChangedStatus(ticket.status) && transitionalStatuses(ticket.status).includes(status);
    if (!isOffered || !ticket.support_id) throw refused();
  }
  // Only the priority is locked once a ticket has ended; link, reminder and tags can still be
  // changed then.
  if (priority && priority !== ticket.priority) {
    if (TicketStatusHelper.cannotChangeData(ticket.status)) throw invalid({}, 'This ticket has ended already.');
    const text = `the priority to ${maintenancePriorityI18n[priority]}`;
    remember(call, EntityKind.Feedback, ticket.id, TimelineAction.ChangedPart, { text });
  }
  // Keeps only what was sent, so that a change of the priority alone can’t overwrite the tags with
  // undefined. Null stays in, which is how the link is cleared.
  const given = Object.entries({ is_enabled_reminder, jira_link, priority, tag_ids }).filter(([, value]) => value !== undefined);
  // The fields are stored first, and moveTo gets the row that results. If no status was sent, it
  // gets the present one and does nothing more.
  return moveTo(call, call.store.change(tickets, ticket.id, Object.fromEntries(given)), status ?? ticket.status);
}

/** Whoever had found the answer already. */
export const foundAnswers = table<Row & { user_id: number; created_at: string }>('feedback_log');

export const ticketRoutes = routes((api) => {
  api.resource('/feedbacks', tickets, {
    fields,
    isListed: areListed,
    create: ({ files, video, receiver_id, send_at, subject, message, type, category_id, ...sent }, call) => {
      const { device_type = null, browser = null, device_model = null, device_system = null } = sent;
      const isOfStaff = isStaff(call.me);
      if (isOfStaff) demandDesk(call);
      if (isOfStaff && !receiver_id) throw invalid({ receiver_id: 'Required field' });
      // Customers are their own receivers, whatever receiver_id they send. An equal sender_id and
      // receiver_id therefore marks a ticket that the customer wrote, which the waiting flags and
      // the list of contributors rely on.
      const customer = isOfStaff ? customerIn(call, receiver_id) : call.me;
      if (isOfStaff) demandFuture(call, send_at);
      if (category_id && !call.seen(helpCategories, category_id)) throw invalid({ category_id: 'Choose one of the offered values.' });
      // The last branch decides what differs. Tickets of staff start in review, assigned to
      // whoever writes them, without device or category. Those of customers start as New with
      // nobody assigned, and a send_at in their body is dropped.
      const ticket = call.store.add(tickets, {
        ...nothing,
        accountId: customer.accountId,
        sender_id: call.me.id,
        receiver_id: customer.id,
        subject,
        message,
        created_at: call.now,
        ...(isOfStaff
          ? { type: TicketType.System, status: TicketStatus.InReview, support_id: call.me.id, send_at: send_at ?? null }
          : {
              type: type ?? TicketType.Problem,
              support_id: null,
              category_id: category_id ?? null,
              device_type,
              browser,
              device_model,
              device_system,
            }),
      });
      ticketFiles.keep(call, ticket.id, { files, video });
      remember(call, EntityKind.Feedback, ticket.id, TimelineAction.Created);
      // The job gets the same send_at as the row, since sendTicket compares the two when it runs.
      if (ticket.send_at) call.later(sendTicket, minutesUntil(call, ticket.send_at), { id: ticket.id, send_at: ticket.send_at });
      return ticket;
    },
    change: (ticket, sent, call) => change(ticket, sent as Partial<TicketRow>, call),
    remove: (ticket, call) => {
      if (!TicketRemovalPermission.view(call.me.role)) throw forbidden();
      call.removeWhole(tickets, ticket.id);
    },
  });

  api.put('/feedbacks/:id/assignee', assign);
  api.delete('/feedbacks/:id/tags/:tag_id', (call) => {
    demandDesk(call);
    const { id, tag_ids } = call.row(tickets);
    // Parts of the path are text, so the id becomes a number before the comparison. A tag that the
    // ticket doesn’t have leaves the list as it was.
    call.store.change(tickets, id, { tag_ids: tag_ids.filter((tag) => tag !== Number(call.asked.params['tag_id'])) });
  });

  api.post('/feedback/log', (call) => void call.store.add(foundAnswers, { user_id: call.me.id, created_at: call.now }));
  api.post('/feedback/:id/rating', (call) => {
    const ticket = call.row(tickets);
    const { rating } = call.body({ rating: choice(numbersOf<FeedbackRating>(FeedbackRating)) });
    // Only the receiver can rate, even if staff wrote the ticket. Whoever reads the desk can’t,
    // not even for a ticket of their own.
    if (mayReadDesk(call) || ticket.receiver_id !== call.me.id) throw notFound();
    if (!TicketStatusHelper.isResolved(ticket.status)) throw invalid({}, 'A ticket can be rated once it has been resolved.');
    // Rating once more replaces the earlier value.
    call.store.change(tickets, ticket.id, { rating });
  });
});
