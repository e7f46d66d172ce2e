/*
 * Fills one account with recurring series and with the requests that three of them have posted.
 * Days are given relative to today, so the mix of running, ended and coming series moves along
 * with the calendar. Progress is worked out with the same function that real posting uses, and the
 * posted requests are then derived from the stored count of each series.
 */
import { EquipmentApplianceCategory as Appliance } from '@app/features/equipment/api/equipment-categories';
import { RecurringRequestFrequency as Frequency, ReminderDayOffset as Offset } from '@app/features/maintenance/api/maintenance-recurring';
import { MaintenanceStatus, Priority } from '@app/features/maintenance/api/maintenance-terms';
import { seeds } from '../../core/feature';
import type { SeededRows } from '../../core/seeded-rows';
import { equipment } from '../equipment/equipment';
import { requests } from './requests';
import { emptyRequest } from './saving';
import { type SeriesRow, progress, series, serviceDate } from './series';

/**
 * Account that owns all of these rows, as author and as landlord.
 */
const MARCUS = 2;

interface Seeded extends Partial<SeriesRow> {
  readonly title: string;
  readonly category_id: number;
  readonly property_id: number;
  readonly period: Frequency;
  /** Its first and its last day, counted from today. */
  readonly days: readonly [number, number];
  /**
   * A category instead of an id: the piece is looked up among the seeded equipment, and its
   * property and unit then replace the ones given in the list.
   */
  readonly of?: Appliance;
}

/** Five that run, four that have ended, and six that are to begin. */
const managed: readonly Seeded[] = [
  { title: 'Check the lights', category_id: 556, property_id: 102, period: Frequency.Monthly, days: [-11, 300] },
  { title: 'Pest control', category_id: 432, property_id: 102, period: Frequency.Monthly, days_before: Offset.FiveDays, days: [-400, -30] },
  {
    title: 'Cut the hedge',
    category_id: 442,
    property_id: 106,
    period: Frequency.Quarterly,
    days_before: Offset.FiveDays,
    days: [20, 700],
    request_id: 1219,
  },
  {
    title: 'Boiler check up',
    category_id: 328,
    property_id: 101,
    period: Frequency.Annually,
    days_before: Offset.ThirtyDays,
    days: [12, 1500],
    of: Appliance.Boiler,
  },
  {
    title: 'Dishwasher check up',
    category_id: 246,
    property_id: 102,
    period: Frequency.Semiannually,
    days_before: Offset.FifteenDays,
    days: [40, 1200],
    of: Appliance.Dishwasher,
  },
  { title: 'Clean the gutters', category_id: 624, property_id: 109, period: Frequency.Semiannually, days: [-120, 900] },
  { title: 'Sweep the chimney', category_id: 632, property_id: 119, period: Frequency.Annually, days: [-86, 1500] },
  { title: 'Clean the carpets', category_id: 420, property_id: 103, unit_id: 10304, period: Frequency.Quarterly, days: [-44, 600] },
  { title: 'Test the smoke alarms', category_id: 607, property_id: 102, period: Frequency.Semiannually, days: [30, 900] },
  {
    title: 'Inspect the roof',
    category_id: 619,
    property_id: 113,
    period: Frequency.EveryTwoYears,
    days_before: Offset.FortyFiveDays,
    days: [90, 2000],
  },
  { title: 'Service the elevator', category_id: 26, property_id: 102, period: Frequency.EveryTwoMonth, days: [25, 800] },
  { title: 'Clear the driveway', category_id: 546, property_id: 108, period: Frequency.Weekly, days: [-300, -240] },
  { title: 'Water the plants in the lobby', category_id: 442, property_id: 103, period: Frequency.TwoWeekly, days: [-200, -60] },
  { title: 'Wash the windows', category_id: 357, property_id: 107, period: Frequency.Monthly, days: [-90, -10], is_ended: true },
  { title: 'Paint the fence', category_id: 588, property_id: 112, period: Frequency.Annually, days: [120, 1300] },
];

/** As if it had posted all that was due. */
function progressOf(schedule: Parameters<typeof progress>[0], today: string) {
  // Replays the schedule date by date without making requests. The boiler check up is due in 12
  // days and posted 30 days ahead, so its first date fell due 18 days ago and counts as posted;
  // the next one is about a year later and stops the loop. It also stops when no posting day is
  // left.
  let now = progress(schedule, 0);
  while (now.post_on && now.post_on <= today) now = progress(schedule, now.posted + 1);
  return now;
}

export const seriesSeeds = seeds(series, (seeded) =>
  managed.map(({ days: [from, to], of, ...given }, index) => {
    // SameDay stands first, so a lead time given in the list replaces it.
    const schedule = { days_before: Offset.SameDay, ...given, start_date: seeded.day(from), end_date: seeded.day(to) };
    // Equipment without a property is passed over, since a series needs one.
    const piece = of && seeded.by(equipment, 'accountId', MARCUS).find(({ category_id, property_id }) => category_id === of && property_id);
    // Later spreads win: the schedule replaces the nulls, the equipment found replaces property
    // and unit, and the progress comes last. The day of creation is two days or more back and
    // before the first day: from -11 at index 0 gives -13, and from 20 at index 2 gives -4.
    return {
      id: index + 1,
      accountId: MARCUS,
      author_id: MARCUS,
      description: null,
      unit_id: null,
      request_id: null,
      is_ended: false,
      created_at: seeded.time(Math.min(from, 0) - 2 - index),
      ...schedule,
      equipment_id: piece?.id ?? null,
      ...(piece && { property_id: piece.property_id!, unit_id: piece.unit_id }),
      ...progressOf(schedule, seeded.day()),
    };
  }),
);

/** What some of them have posted. Everything else has been deleted since. */
export const postedSeeds = seeds(requests, [1701, 1749], (seeded) =>
  [4, 6, 12]
    .map((id) => seeded.find(series, id)!)
    .flatMap((row) => Array.from({ length: row.posted }, (_, index) => postedOn(seeded, row, index)))
    .map((request, index) => ({ ...request, id: 1701 + index, numbers: [1701 + index] })),
);

/**
 * Builds the request for one date of a series; the id and the number are added by the caller. The
 * weekly series from day -300 to day -240 has nine of them, the last on day -244.
 */
function postedOn(seeded: SeededRows, row: SeriesRow, index: number) {
  const { title, category_id, property_id, unit_id, equipment_id, id: recurring_id } = row;
  const initiated_at = serviceDate(row, index);
  // A date before today is done: created at six and resolved at three in the afternoon of that
  // day. Today or later is still new. The 18 days fit the boiler check up, posted 30 days ahead of
  // a date 12 days from now.
  const isOver = initiated_at < seeded.day();
  return {
    ...emptyRequest,
    title,
    category_id,
    property_id,
    unit_id,
    recurring_id,
    initiated_at,
    equipment_ids: equipment_id ? [equipment_id] : [],
    priority: Priority.Normal,
    status: isOver ? MaintenanceStatus.Resolved : MaintenanceStatus.New,
    created_at: isOver ? `${initiated_at} 06:00:00` : seeded.time(-18),
    status_changed_at: isOver ? `${initiated_at} 15:00:00` : null,
    author_id: MARCUS,
    landlord_id: MARCUS,
    accounts: [MARCUS],
  };
}
