/*
 * Lists dated rows as calendar events, and takes a single event off again. Both routes walk the
 * registered plans, which supply the rows, their dates and their descriptions. A deleted event
 * either loses its date through its plan's forget or is noted in the forgotten table, which
 * eventsOf consults on the next listing. Both sides build the event's id with keyOf, so its form
 * must stay the same for them.
 */
import { DateTime } from 'luxon';
import { RecurrenceFrequency } from '@app/core/model/recurrence-frequency';
import { EntityType } from '@app/core/model/entity-type';
import { UserRole } from '@app/core/user/user-role';
import { type CalendarEvent, CalendarEventFilterType, type CalendarView } from '@app/features/calendar/events/api/calendar-event';
import type { Call } from '../../core/call';
import { notFound } from '../../core/errors';
import { routes, table } from '../../core/feature';
import { choice, date, list, numbersOf, optional, receive, whole } from '../../core/fields';
import type { Row } from '../../core/store';
import { type DayRange, isWithin } from '../../core/time';
import { type Planned, planned } from './planned.part';

/** Reminders that were deleted of rows that keep their date. */
interface ForgottenRow extends Row {
  readonly accountId: number;
  /** With the date, since another one is news. */
  readonly event: string;
}

const forgotten = table<ForgottenRow>('forgotten_event');

/**
 * Types without an entry here, such as leases and insurances, match no asked type: their events
 * show only while no type is chosen.
 */
const filterTypes: Partial<Record<EntityType, CalendarEventFilterType>> = {
  [EntityType.UserTodo]: CalendarEventFilterType.Todo,
  [EntityType.Workorder]: CalendarEventFilterType.MaintenanceReminder,
  [EntityType.Note]: CalendarEventFilterType.NoteReminder,
};

const id = optional(whole(1, Infinity));
const asked = {
  start_date: date,
  view: choice(['week', 'month']),
  assignee_id: id,
  property_id: id,
  unit_id: id,
  frequency_type: list(choice(numbersOf(RecurrenceFrequency))),
  type: list(choice(Object.values(CalendarEventFilterType))),
};

/** The whole weeks, from Sunday on, that a calendar draws. */
function shownDays(day: string, view: CalendarView): DayRange {
  const start = DateTime.fromISO(day, { zone: 'UTC' });
  const [first, last] = view === 'week' ? [start, start] : [start.startOf('month'), start.endOf('month')];
  // Luxon counts Monday as 1 and Sunday as 7, so % 7 gives the days since Sunday. A Wednesday (3)
  // in week view goes back 3 days to Sunday and on 6 - 3 = 3 days to Saturday; a Sunday gives 0
  // and stays the first day.
  return { from: first.minus({ days: first.weekday % 7 }).toISODate()!, to: last.plus({ days: 6 - (last.weekday % 7) }).toISODate()! };
}

/**
 * A bare ISO day has 10 characters; a moment, with its time, has more.
 */
const isDay = (when: string) => when.length === 10;
const keyOf = ({ type }: Planned, row: Row) => `${type}-${row.id}`;

function eventsOf(call: Call, plan: Planned, isWanted: (when: string, row: Row) => boolean): CalendarEvent[] {
  const gone = new Set(call.store.by(forgotten, 'accountId', call.me.accountId).map(({ event }) => event));
  return plan.rows(call).flatMap((row) => {
    const when = plan.when(row);
    // The date is part of the remembered text, so a row that gets another date appears again.
    if (!when || gone.has(`${keyOf(plan, row)} ${when}`)) return [];
    if (!isWanted(when, row)) return [];
    const started = { started_at: when, is_full_day: isDay(when) };
    return { id: keyOf(plan, row), remindable_type: plan.type, ...started, ...plan.tell(row, call) };
  });
}

const access = { section: 'calendar', roles: [UserRole.Landlord, UserRole.LandlordAdmin, UserRole.Professional] };

export const calendarRoutes = routes((api) => {
  api.get('/calendar/events', access, (call) => {
    const { frequency_type = [], type = [], ...query } = call.query;
    // A parameter given once may come as a single value and one given repeatedly as an array;
    // flat() makes a list of either.
    const lists = { frequency_type: [frequency_type].flat(), type: [type].flat() };
    const { start_date, view, type: types, frequency_type: frequencies, ...about } = receive(call, asked, { ...query, ...lists });
    const isShown = isWithin(call.zone, shownDays(start_date, view));
    const events = call.registry
      .of(planned)
      .filter((plan) => !types.length || types.some((each) => each === filterTypes[plan.type]))
      .flatMap((plan) =>
        eventsOf(call, plan, (when, row) => {
          if (!isShown(when)) return false;
          // A plan without about holds nothing, so its events drop out as soon as a frequency,
          // assignee, property or unit is asked for.
          const held: ReturnType<NonNullable<Planned['about']>> = plan.about?.(row, call) ?? {};
          const isOften = !frequencies.length || frequencies.some((each) => each === held.frequency_type);
          return isOften && Object.entries(about).every(([key, value]) => held[key as keyof typeof held] === value);
        }),
      );
    // Compared as text, a bare day stands before the moments that begin with it.
    return { list: events.sort((one, other) => one.started_at.localeCompare(other.started_at)) };
  });

  api.delete('/calendar/events/:event', { ...access, action: 'edit' }, (call) => {
    const event = call.asked.params['event'];
    for (const plan of call.registry.of(planned)) {
      const row = plan.rows(call).find((each) => keyOf(plan, each) === event);
      const when = row && plan.when(row);
      // A row without a date is no event, so asking to delete it ends in notFound.
      if (!when) continue;
      if (plan.forget) return plan.forget(row, call);
      // Must have the same form as the text that eventsOf looks up: key, space, date.
      return void call.store.add(forgotten, { accountId: call.me.accountId, event: `${event} ${when}` });
    }
    throw notFound();
  });
});
