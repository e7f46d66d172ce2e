/*
 * Fills tasks and task series with rows for three accounts, dated by their distance from today, so
 * that some are overdue, some due and some ahead. The lists hold what is particular to a task, and
 * `taskSeeds` adds the defaults and works out the date, the unit and the time of creation. Both
 * exports go by the order of `series`: a place in it gives the id of the series and the
 * `recurring_id` of its tasks.
 */
import { RecurrenceFrequency } from '@app/core/model/recurrence-frequency';
import { seeds } from '../../core/feature';
import type { SeededRows } from '../../core/seeded-rows';
import { HOME_ZONE, momentIn } from '../../core/time';
import { properties, units } from '../properties/properties';
import { type TaskRow, taskSeries, tasks } from './tasks';

/**
 * What a task leaves out gets its default in `taskSeeds`, so an entry names just what differs from
 * an open task of nobody's.
 */
interface SeededTask extends Partial<TaskRow> {
  /**
   * Required again, since `Partial` has made it optional and there is no default for it.
   */
  readonly title: string;
  /** Days from today. Without a time it is a whole day; without days it has no date. */
  readonly day?: number;
  /**
   * On the clocks of `HOME_ZONE`, as in '08:30'. It counts only together with `day`: `dueOn` gives
   * null without one.
   */
  readonly time?: string;
}

/**
 * A user id, which the landlord's tasks name as `assignee_id`. The spec reaches the same member at
 * `/landlord/team/3`.
 */
const NINA = 3;

/** Each with its tasks: the days from today on which they are due. */
const series = [
  {
    accountId: 1,
    frequency: RecurrenceFrequency.Frequency1month,
    title: 'Read the water meters',
    days: [-62, -31, 0, 30, 61],
    time: '08:30',
  },
  {
    accountId: 1,
    frequency: RecurrenceFrequency.Frequency2week,
    title: 'Walk through the stairways',
    days: [-15, -1, 13, 27],
    time: undefined,
  },
  { accountId: 1, frequency: RecurrenceFrequency.Frequency1week, title: 'Put out the bins', days: [-6, 1, 8, 15], time: '18:00' },
  {
    accountId: 2,
    frequency: RecurrenceFrequency.Frequency1month,
    title: 'Send the statements to the owners',
    days: [-25, 5, 36],
    time: '10:00',
  },
];

/**
 * A series ends on the day of its last task, so `days` has to stay in ascending order: the first
 * one ends 61 days from today.
 */
export const taskSeriesSeeds = seeds(taskSeries, (seeded) =>
  series.map(({ accountId, frequency, days }, index) => ({ id: index + 1, accountId, frequency, end_date: seeded.day(days.at(-1)) })),
);

/** One day of the landlord's has eight. */
const FULL_DAY = 6;

/**
 * The past ones are resolved but for two, 3 and 9 days overdue. Three have no `day`, and so no
 * date.
 */
const landlordTasks: readonly SeededTask[] = [
  { title: 'Renew the fire insurance', text: 'Ask for an offer with a lower deductible first.', day: -3, property_id: 1 },
  { title: 'Call back the roofer', day: -9, time: '16:00', assignee_id: NINA },
  { title: 'Return the spare key to the locksmith', day: -20, time: '11:00', is_resolved: true },
  { title: 'Repaint the hallway', day: -34, is_resolved: true, property_id: 2 },
  { title: 'Replace the batteries of the smoke detectors', day: -48, is_resolved: true, assignee_id: NINA },
  { title: 'Check the gutters', day: -57, time: '09:00', is_resolved: true, property_id: 3 },
  { title: 'Photograph the garden for the listing', day: 0, time: '15:30', property_id: 3, assignee_id: NINA },
  { title: 'Order new mailbox labels', day: 0 },
  { title: 'Collect offers for new windows', text: 'Three are enough. Triple glazing only where it faces the street.' },
  { title: 'Look for a cheaper internet contract' },
  { title: 'Ask the neighbors about the fence', is_resolved: true, property_id: 4 },
  { title: 'Meet the accountant', day: 2, time: '13:00', text: 'Bring the receipts of the repairs.' },
  { title: 'Have the boiler serviced', day: 19, time: '10:00', property_id: 2 },
  { title: 'Trim the hedges', day: 24, property_id: 3, assignee_id: NINA },
  { title: 'Close the outdoor taps', day: 33 },
  { title: 'Compare the property tax with last year', day: 40, time: '09:30', property_id: 1 },
  { title: 'Test the sump pump', day: 52, time: '14:00', property_id: 4 },
  { title: 'Plan the repairs of next season', day: 58 },
  { title: 'Let the electrician in', day: FULL_DAY, time: '08:00', property_id: 1, assignee_id: NINA },
  { title: 'Hand over the parking permit', day: FULL_DAY, time: '09:15', property_id: 2 },
  { title: 'Show the garden cottage', day: FULL_DAY, time: '10:30', property_id: 3 },
  { title: 'Call the insurance', day: FULL_DAY, time: '11:45' },
  { title: 'Pick up the paint', day: FULL_DAY, time: '13:00', is_resolved: true },
  { title: 'Sign the maintenance contract', day: FULL_DAY, time: '14:30', assignee_id: NINA },
  { title: 'Measure the kitchen', day: FULL_DAY, time: '16:00', property_id: 5 },
  { title: 'Pay the gardener', day: FULL_DAY },
  { title: 'Send the photos to the agency', day: FULL_DAY + 1, time: '12:00' },
];

/**
 * These go to account 2, whose properties have other ids than the landlord's.
 */
const managerTasks: readonly SeededTask[] = [
  { title: 'Prepare the owners’ meeting', day: 4, time: '10:00', text: 'Room, agenda, last minutes.' },
  { title: 'Check the stairway lights', day: -2, property_id: 102 },
  { title: 'File the inspection reports', is_resolved: true },
];

/**
 * None says `is_resolved`, so the one of yesterday is overdue.
 */
const professionalTasks: readonly SeededTask[] = [
  { title: 'Order copper pipes', day: 1, time: '07:30' },
  { title: 'Service the van', day: 12 },
  { title: 'Write the offer for the bathroom', day: -1, time: '17:00' },
];

/**
 * Ids are given by position, the landlord's first: 27 tasks take 1 to 27, and the series begin at
 * 34. A task put in before others moves the ids of all that follow.
 */
export const taskSeeds = seeds(tasks, (seeded) => {
  // Dates before yesterday are done: of -15, -1, 13 and 27 only the first is resolved, and the one
  // of yesterday stays open as overdue.
  const ofSeries = series.flatMap(({ accountId, title, days, time }, index) =>
    days.map((day) => ({ accountId, title, day, time, recurring_id: index + 1, is_resolved: day < -1 })),
  );
  // `accountId` stands before the spread, which leaves the entries free to name another.
  const all: readonly (SeededTask & Pick<TaskRow, 'accountId'>)[] = [
    ...landlordTasks.map((task) => ({ accountId: 1, ...task })),
    ...managerTasks.map((task) => ({ accountId: 2, ...task })),
    ...professionalTasks.map((task) => ({ accountId: 6, ...task })),
    ...ofSeries,
  ];
  // `day` and `time` are taken out, as a row has no such fields. The rest is spread last, so that
  // what an entry says wins over the defaults. Creation lies 14 days before the due day, or before
  // today if that is earlier: day -20 gives -34, while day 19 and no day give -14.
  return all.map(({ day, time, ...task }, index) => ({
    id: index + 1,
    author_id: task.accountId,
    created_at: seeded.time(Math.min(day ?? 0, 0) - 14),
    text: null,
    assignee_id: null,
    property_id: null,
    recurring_id: null,
    is_resolved: false,
    is_full_day: day !== undefined && !time,
    remind_date: dueOn(seeded, day, time),
    unit_id: firstUnit(seeded, task.property_id),
    ...task,
  }));
});

/**
 * Gives the two forms of `remind_date`: the plain day for a whole day, and a moment when there is
 * a time.
 */
function dueOn(seeded: SeededRows, day?: number, time?: string): string | null {
  if (day === undefined) return null;
  return time ? momentIn(HOME_ZONE, `${seeded.day(day)} ${time}`)! : seeded.day(day);
}

/** Tasks in houses with several are about one of them. */
function firstUnit(seeded: SeededRows, propertyId?: number | null): number | null {
  // The second unit is read just to learn whether there are several: a house with one unit, or a
  // task without a house, gets null.
  const [first, second] = seeded.by(units, 'property_id', seeded.find(properties, propertyId)?.id ?? 0);
  return second ? first!.id : null;
}
