/*
 * Answers two routes for staff with how support tickets were rated and how much work they made.
 * Both look up the tickets of the asked time and those of the time before it in the same way, and
 * statsOf turns the two lists into figures. The team route does that once for all tickets found,
 * the individual one again for each colleague, on that colleague's share of both lists.
 */
import { StatisticsPermission } from '@app/back-office/shell/api/staff-permissions';
import { addDays } from '@app/features/accounting/recurring/api/recurrence-dates';
import { FeedbackRating } from '@app/features/support/api/ticket-terms';
import { TicketStatusHelper } from '@app/features/support/api/ticket-status.helper';
import type { Call } from '../../core/call';
import { routes } from '../../core/feature';
import { readRange } from '../../core/query';
import { MILLISECONDS_PER_DAY, MILLISECONDS_PER_HOUR, millisecondsOf } from '../../core/time';
import { fullName, isStaff, userTable } from '../../core/user';
import { type TicketRow, sentTo, tickets } from '../support/tickets';
import { type Countable, findCounted } from './counting';

const access = { staff: StatisticsPermission };

/** On the day on which they were written, as the board counts them. */
const counted: Countable<TicketRow> = { table: tickets, when: ({ created_at }) => created_at, accountId: ({ accountId }) => accountId };

const ratings = [FeedbackRating.NotGood, FeedbackRating.Okay, FeedbackRating.Great];

/** The time of the same length before that. */
function before(call: Call): Call {
  const { from, to = call.today } = readRange('date', call.query['date']);
  // Without a first day there is no length to go back by, so the same call comes back.
  if (!from) return call;
  // Both ends belong to the time, hence the 1: March 8 to 14 is 6 + 1 = 7 days, and going back by
  // 7 gives March 1 to 7.
  const length = (Date.parse(to) - Date.parse(from)) / MILLISECONDS_PER_DAY + 1;
  const date = { gte: addDays(from, -length), lte: addDays(to, -length) };
  // The copy inherits the rest from the call and hides just its query. The call itself has to stay
  // as it is, as the handlers count with it too.
  return Object.assign(Object.create(call), { query: { ...call.query, date } });
}

const hoursBetween = (from: string, to: string): number => (millisecondsOf(to) - millisecondsOf(from)) / MILLISECONDS_PER_HOUR;
/**
 * To one decimal: 1, 2 and 2 give 1.666…, so 1.7. Nothing at all gives 0, not NaN.
 */
const average = (values: readonly number[]): number =>
  values.length ? Math.round((values.reduce((sum, value) => sum + value, 0) / values.length) * 10) / 10 : 0;

function workloadOf(found: readonly TicketRow[], { store }: Call) {
  // One list for each ticket, even if empty: first_reply finds the ticket by the same index.
  const replies = found.map((ticket) => sentTo(ticket, store).filter(({ sender_id }) => isStaff(store.find(userTable, sender_id) ?? {})));
  const ended = found.filter(({ status }) => TicketStatusHelper.isResolved(status));
  return {
    new_tickets: found.length,
    first_reply: average(replies.flatMap(([first], index) => (first ? hoursBetween(found[index]!.created_at, first.created_at) : []))),
    solution: average(
      ended.flatMap((ticket) => {
        // The last message ends the ticket, whoever wrote it. A ticket without messages is left
        // out and doesn't count as 0 hours.
        const last = sentTo(ticket, store).at(-1);
        return last ? hoursBetween(ticket.created_at, last.created_at) : [];
      }),
    ),
    replies: average(replies.map(({ length }) => length)),
  };
}

function statsOf(call: Call, found: readonly TicketRow[], former: readonly TicketRow[]) {
  const count = (rows: readonly TicketRow[], rating: FeedbackRating) => rows.filter((ticket) => ticket.rating === rating).length;
  return {
    /** Rated or not, as far as they have ended. */
    resolved: found.filter(({ status }) => TicketStatusHelper.isResolved(status)).length,
    items: ratings.map((rating) => ({ title: rating, count: count(found, rating), previous: count(former, rating) })),
    workload: workloadOf(found, call),
  };
}

const rowsOf = (call: Call): TicketRow[] => findCounted(call, counted).map(({ row }) => row);

export const satisfactionRoutes = routes((api) => {
  api.get('/admin/stats/satisfaction/team', access, (call) => statsOf(call, rowsOf(call), rowsOf(before(call))));
  api.get('/admin/stats/satisfaction/individual', access, (call) => {
    const [found, former] = [rowsOf(call), rowsOf(before(call))];
    // Tickets without a support_id drop out here. Who has tickets in the former time alone isn't
    // listed.
    const colleagues = [...new Set(found.flatMap(({ support_id }) => support_id ?? []))];
    const list = colleagues.map((id) => {
      const isOwn = ({ support_id }: TicketRow) => support_id === id;
      const user = call.store.find(userTable, id)!;
      return { id, name: fullName(user), ...statsOf(call, found.filter(isOwn), former.filter(isOwn)) };
    });
    return { list: list.sort((one, other) => one.name.localeCompare(other.name)) };
  });
});
