/*
 * Holds the tasks and the series they come from, with the routes to read, add, change and remove
 * them. A series keeps just its frequency and its end; its dates are worked out once, when it is
 * made, and each becomes a task of its own that points back by `recurring_id`. Single tasks and
 * series share their fields, the reading of the due date in `dueOf` and the check of house, unit
 * and assignee in `checkLinks`. A series is removed with the last of its tasks.
 */
import { DateTime } from 'luxon';
import { CounterType } from '@app/core/counters/counter-type';
import { SubAdminPermissionError } from '@app/core/permissions/sub-admin-permission-error';
import { UserRole } from '@app/core/user/user-role';
import { type TaskRecord, type TaskRecurringRecord, TaskStatisticKey } from '@app/features/calendar/task/api/task';
import type { Call } from '../../core/call';
import { itemDocument } from '../../core/document';
import { forbidden, invalid } from '../../core/errors';
import { type RowOf, counters, resource, routes, staysWithout } from '../../core/feature';
import { choice, date, dateTime, idOf, maybe, nullable, optional, receive, text, yesNo } from '../../core/fields';
import { containing, during, oneOf } from '../../core/rules';
import { sentAttributes } from '../../core/sent-attributes';
import type { Rows } from '../../core/store';
import { isWithin, toServerTime } from '../../core/time';
import { type User, fullName, mayDo } from '../../core/user';
import { users } from '../accounts/users';
import { placeName, properties, units } from '../properties/properties';
import { worksWith } from '../team/access';
import { notes } from '../timeline/notes';
import { frequencies, seriesDates } from './series';

/** `remind_date` is a day for a whole day, else a moment as all rows hold them. */
export interface TaskRow extends Omit<RowOf<TaskRecord>, 'is_recurring'> {
  /**
   * Decides who sees the task, and serves as a user id for the `user` relation.
   */
  accountId: number;
  /**
   * Who has added it, which can be somebody else than the account's own user.
   */
  author_id: number;
  /**
   * Null when it is nobody's. An open task gets back to that once its assignee can't open it any
   * more.
   */
  assignee_id: number | null;
  property_id: number | null;
  /**
   * Has to be a unit of `property_id`, which `checkLinks` sees to.
   */
  unit_id: number | null;
  /**
   * Null for a task that was added alone.
   */
  recurring_id: number | null;
}

interface SeriesRow extends RowOf<TaskRecurringRecord> {
  accountId: number;
}

/**
 * It has no start and no list of dates: these are found only in its tasks.
 */
export const taskSeries = resource<SeriesRow, TaskRecurringRecord>({
  type: 'task_recurring',
  section: 'calendar',
  visible: ({ accountId }, { me }) => accountId === me.accountId,
});

export const tasks = resource<TaskRow, TaskRecord>({
  type: 'task',
  section: 'calendar',
  property: 'property_id',
  visible: ({ accountId }, { me }) => accountId === me.accountId,
  hidden: { author_id: true, assignee_id: true, property_id: true, unit_id: true, recurring_id: true },
  attributes: {
    // Worked out from the link, which is why `TaskRow` leaves it out.
    is_recurring: ({ recurring_id }) => !!recurring_id,
  },
  relations: {
    author: { of: 'user', one: 'author_id' },
    assignee: { of: 'user', one: 'assignee_id' },
    property: { of: 'property', one: 'property_id' },
    unit: { of: 'units', one: 'unit_id' },
    recurring: { of: 'task_recurring', one: 'recurring_id' },
    user: { of: 'user', one: 'accountId' },
  },
  filters: {
    search: containing(({ title, text: description, ...place }, call) => [title, description, placeName(place, call)]),
    is_resolved: oneOf(({ is_resolved }) => is_resolved),
    property_id: oneOf(({ property_id }) => property_id),
    unit_id: oneOf(({ unit_id }) => unit_id),
    assignee_ids: oneOf(({ assignee_id }) => assignee_id),
    date: during(({ remind_date }) => remind_date),
    frequency_type: oneOf(({ recurring_id }, { store }) => store.find(taskSeries, recurring_id)?.frequency ?? 0),
  },
  sorts: {
    is_resolved: ({ is_resolved }) => is_resolved,
    // Without a date they come before all others, which a space does too, and the newest first: whoever has added one sees it.
    remind_date: ({ id, remind_date }) => remind_date ?? ` ${Number.MAX_SAFE_INTEGER - id}`,
    // The most pressing first: what has no date can wait.
    due: ({ remind_date }) => remind_date ?? 'z',
  },
});

const ownTasks = (call: Call) => call.rowsBy(tasks, 'accountId', call.me.accountId);

/**
 * Both the statistics and the counter ask here, so that they agree. Days are told apart by the
 * zone of the call, and what is overdue or has no date doesn't count.
 */
export function openToday(call: Call): readonly TaskRow[] {
  const isToday = isWithin(call.zone, { from: call.today, to: call.today });
  return ownTasks(call).filter(({ is_resolved, remind_date }) => !is_resolved && !!remind_date && isToday(remind_date));
}

/** With the notes that remind of something today. */
export const taskCounters = counters([tasks, notes], {
  [CounterType.Calendar]: (call) => openToday(call).length + call.rowsBy(notes, 'remind_date', call.today).length,
});

/** The work stays when the house is gone. */
export const tasksOfProperties = staysWithout(properties, tasks, 'property_id');
export const tasksOfUnits = staysWithout(units, tasks, 'unit_id');
export const tasksOfAssignees = staysWithout(users, tasks, 'assignee_id');

/**
 * What a single task and a series take alike. The due date is left out, as one sends it as
 * `remind_date` and the other as `started_at`.
 */
const shared = {
  title: text(100),
  text: maybe(text(1000, 0)),
  is_full_day: optional(yesNo),
  property_id: maybe(idOf('property')),
  unit_id: maybe(idOf('units')),
  assignee_id: maybe(idOf('user')),
};
/** Whole days need a date, and everything else a moment. */
function dueOf(call: Call, name: string, value: string | null | undefined, isFullDay: boolean): string | null {
  // Read under the name of the field that was sent, so that an error lands there. A date not sent
  // counts as null, which a whole day refuses and any other task takes. '03/01/2027' is fine for a
  // whole day, but refused as a moment.
  const { [name]: read } = receive(call, { [name]: isFullDay ? date : nullable(dateTime) }, { [name]: value ?? null });
  return read as string | null;
}

/**
 * The fields that `checkLinks` looks at. `Links` is derived from them, and a change is checked
 * only if it touches one.
 */
const links = ['property_id', 'unit_id', 'assignee_id'] as const;
type Links = Pick<TaskRow, (typeof links)[number]>;

/** Whoever can't would leave it undone. */
export const canOpen = (user: User, property_id: number | null, store: Rows): boolean =>
  mayDo(user, 'calendar', 'view') && (!property_id || worksWith(user.id, property_id, store));

/**
 * Throws at the first link that doesn't fit. It needs the task as it will be, with the values that
 * were not sent too.
 */
function checkLinks({ store }: Call, { property_id, unit_id, assignee_id }: Links): void {
  // A unit without a property is refused as well, since its own property is then compared with
  // null.
  if (unit_id && store.find(units, unit_id)?.property_id !== property_id)
    throw invalid({ unit_id: 'This unit belongs to another property.' });
  const assignee = store.find(users, assignee_id);
  // A task of nobody's has nothing more to check.
  if (!assignee || canOpen(assignee, property_id, store)) return;
  // `canOpen` has failed for one of two reasons. Whoever may view the calendar lacks the property,
  // which has an error code of its own; else the calendar is what they lack.
  if (mayDo(assignee, 'calendar', 'view')) {
    throw forbidden("The selected assignee doesn't have access to the selected property.", SubAdminPermissionError.NoAccessToProperty);
  }
  const why = `${fullName(assignee)} has no access to the calendar, and would never see this task.`;
  throw invalid({ assignee_id: `${why} Choose somebody else.` });
}

/**
 * Gives every new row these fields, null where nothing is sent.
 */
const nothing = { text: null, property_id: null, unit_id: null, assignee_id: null, recurring_id: null };

/**
 * Sent values are spread over this, so a task can also be added as resolved already.
 */
const newTask = ({ me, now }: Call) => ({ ...nothing, accountId: me.accountId, author_id: me.id, created_at: now, is_resolved: false });

/**
 * The most tasks in a series. `seriesDates` stops at one more, 401, which is enough to tell that
 * there are too many.
 */
const MOST = 400;

/** With a task for each of its dates. */
function addSeries(call: Call): SeriesRow {
  const asked = { ...shared, started_at: text(30), frequency: choice(frequencies), end_date: date, is_recurring: optional(yesNo) };
  // `is_recurring` is accepted from the client and dropped, as it follows from `recurring_id`.
  const { started_at, frequency, end_date, is_recurring: _, ...sent } = sentAttributes(call, taskSeries, asked);
  const is_full_day = !!sent.is_full_day;
  const first = dueOf(call, 'started_at', started_at, is_full_day)!;
  // Moments are held in UTC but counted in the zone of the call, so that each task keeps its time
  // on the clock: 14:00Z is 09:00, and a week later, past the change of clocks, 09:00 is 13:00Z.
  const start = is_full_day ? DateTime.fromISO(first, { zone: call.zone }) : DateTime.fromSQL(first, { zone: 'UTC' }).setZone(call.zone);
  const dates = seriesDates(start, frequency, end_date, MOST);
  // No date at all means that even the start lies after the end of the last day.
  if (!dates.length) throw invalid({ end_date: 'The end can not lie before the start.' });
  if (dates.length > MOST) throw invalid({ end_date: `A series can have ${MOST} tasks at most. Choose an earlier end.` });

  // Added before its tasks, which need its id.
  const made = call.store.add(taskSeries, { accountId: call.me.accountId, frequency, end_date });
  const task = { ...newTask(call), ...sent, is_full_day, recurring_id: made.id };
  // Once is enough, as all tasks of the series have the same links.
  checkLinks(call, task);
  for (const each of dates) {
    // Only the date differs from task to task, held as a day or as a moment like that of a single
    // task.
    call.store.add(tasks, { ...task, remind_date: is_full_day ? each.toISODate() : toServerTime(each.toMillis()) });
  }
  return made;
}

const access = { section: 'calendar', roles: [UserRole.Landlord, UserRole.LandlordAdmin, UserRole.Professional] };

export const taskRoutes = routes((api) => {
  api.resource(
    '/tasks',
    tasks,
    {
      fields: { ...shared, remind_date: maybe(text(30)), is_resolved: optional(yesNo) },
      create: (sent, call) => {
        const is_full_day = !!sent.is_full_day;
        // `is_full_day` and `remind_date` come after what was sent, so that the row gets false
        // instead of nothing, and the date as read instead of the text.
        const task = { ...newTask(call), ...sent, is_full_day, remind_date: dueOf(call, 'remind_date', sent.remind_date, is_full_day) };
        checkLinks(call, task);
        return call.store.add(tasks, task);
      },
      change: (row, sent, call) => {
        const is_full_day = sent.is_full_day ?? row.is_full_day;
        // A day and a moment are held differently, so the old date can't stay when `is_full_day`
        // changes: it is then read anew from what was sent. A change of `is_resolved` alone keeps
        // the date.
        const isDueSent = sent.remind_date !== undefined || is_full_day !== row.is_full_day;
        const remind_date = isDueSent ? dueOf(call, 'remind_date', sent.remind_date, is_full_day) : row.remind_date;
        const changes = { ...sent, is_full_day, remind_date };
        // The row as it will be, for the check; the store gets only the changes.
        const changed = { ...row, ...changes };
        // What is done may still name somebody who has lost the home since.
        if (links.some((key) => changed[key] !== row[key])) checkLinks(call, changed);
        return call.store.change(tasks, row.id, changes);
      },
      remove: ({ id, recurring_id }, { store }) => {
        // Has to go first: the next line asks whether the series has any task left, and would
        // still find this one.
        store.remove(tasks, id);
        if (recurring_id && !store.by(tasks, 'recurring_id', recurring_id).length) store.remove(taskSeries, recurring_id);
      },
    },
    access,
  );

  api.get('/tasks/statistics', access, (call) => {
    // Counts all tasks of the account, whatever their date.
    const own = ownTasks(call);
    const count = (test: (task: TaskRow) => boolean) => own.filter(test).length;
    return {
      [TaskStatisticKey.NotResolved]: count(({ is_resolved }) => !is_resolved),
      [TaskStatisticKey.Resolved]: count(({ is_resolved }) => is_resolved),
      [TaskStatisticKey.Today]: openToday(call).length,
      [TaskStatisticKey.Recurring]: count(({ recurring_id }) => !!recurring_id),
    };
  });

  api.post('/tasks/recurrings', access, (call) => itemDocument(call, taskSeries, addSeries(call)));

  api.delete('/tasks/recurrings/:id', access, (call) => {
    const { id } = call.row(taskSeries);
    // Resolved tasks go too, not just those still to come.
    for (const task of call.rowsBy(tasks, 'recurring_id', id)) call.store.remove(tasks, task.id);
    // Asks the store itself, and keeps the series as long as any task still points to it.
    if (!call.store.by(tasks, 'recurring_id', id).length) call.store.remove(taskSeries, id);
  });
});
