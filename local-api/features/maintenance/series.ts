/*
 * Works out when each date of a recurring maintenance series falls, derives its status, and
 * declares the resource through which series are read, filtered and sorted. No list of dates is
 * stored: `serviceDate` computes one from its index, and `progress` turns the count of posted
 * dates into the day for the next post. `seriesStatus` reads that same count together with the end
 * of the series, and serves both the status shown and the filter on it. The links at the end tie
 * series to categories, properties, units and equipment.
 */
import { type Interval, addDays, dateAfter } from '@app/features/accounting/recurring/api/recurrence-dates';
import {
  type MaintenanceRecurringRecord,
  MaintenanceRecurringStatus,
  RecurringRequestFrequency,
} from '@app/features/maintenance/api/maintenance-recurring';
import { MaintenanceAssignmentState } from '@app/features/maintenance/api/maintenance-terms';
import type { FilterValue, RowOf } from '../../core/feature';
import { goesWith, resource, staysWithout, usedBy } from '../../core/feature';
import { containing, isAsked, oneOf } from '../../core/rules';
import type { Row, Rows, Table } from '../../core/store';
import { equipment } from '../equipment/equipment';
import { placeName, properties, units } from '../properties/properties';
import { categories, chainOf } from './categories';

/**
 * `last_date` is left out because it is never stored here; the resource computes it from `posted`
 * on reading.
 */
export interface SeriesRow extends Omit<RowOf<MaintenanceRecurringRecord>, 'last_date'> {
  readonly accountId: number;
  readonly author_id: number;
  readonly property_id: number;
  readonly unit_id: number | null;
  /** The one that was made recurring. */
  readonly request_id: number | null;
  /** So many of its dates have had their request. */
  readonly posted: number;
  /** The day on which the next one has. */
  readonly post_on: string | null;
  /** Before its time. */
  readonly is_ended: boolean;
}

/**
 * Typed as a full record, so a frequency without its interval does not compile.
 */
const intervals: Readonly<Record<RecurringRequestFrequency, Interval>> = {
  [RecurringRequestFrequency.Weekly]: { days: 7 },
  [RecurringRequestFrequency.TwoWeekly]: { days: 14 },
  [RecurringRequestFrequency.Monthly]: { months: 1 },
  [RecurringRequestFrequency.EveryTwoMonth]: { months: 2 },
  [RecurringRequestFrequency.Quarterly]: { months: 3 },
  [RecurringRequestFrequency.Semiannually]: { months: 6 },
  [RecurringRequestFrequency.Annually]: { months: 12 },
  [RecurringRequestFrequency.EveryTwoYears]: { months: 24 },
};

type Schedule = Pick<SeriesRow, 'start_date' | 'end_date' | 'period' | 'days_before'>;

/**
 * Counts from the start date each time, not from the date before. Indexes begin at 0: with 3
 * posted, the last date has index 2 and the next one index 3.
 */
export const serviceDate = ({ start_date, period }: Schedule, index: number): string => dateAfter(start_date, intervals[period], index);

/** What a series holds of its progress, once so many dates have had their request. */
export function progress(schedule: Schedule, posted: number): Pick<SeriesRow, 'posted' | 'post_on'> {
  // The count of posted dates is also the index of the next one. A next date equal to `end_date`
  // still gets its request; only a later one gives null. With `days_before` 3, a date on the 10th
  // is posted on the 7th.
  const next = serviceDate(schedule, posted);
  return { posted, post_on: next > schedule.end_date ? null : addDays(next, -schedule.days_before) };
}

/** It begins with its first request. */
export function seriesStatus({ end_date, is_ended, posted }: SeriesRow, today: string): MaintenanceRecurringStatus {
  // The end date itself still counts as running. That is why `endedOn`, which sets the end to
  // today, needs the flag too: without it the series would stay active until tomorrow.
  if (is_ended || end_date < today) return MaintenanceRecurringStatus.Ended;
  return posted ? MaintenanceRecurringStatus.Active : MaintenanceRecurringStatus.Future;
}

/** What it has posted stays. */
export const endedOn = (today: string): Partial<SeriesRow> => ({ end_date: today, is_ended: true, post_on: null });

/** `requests`, which lead to their series themselves. */
const requests: Table<Row & { readonly recurring_id: number | null }> = { type: 'maintenance_request' };

/**
 * Serves both category filters, so a series matches through any category in its chain, not just
 * its own.
 */
const isBelow = ({ category_id }: SeriesRow, asked: FilterValue, { store }: { store: Rows }): boolean =>
  chainOf(store, category_id).some(({ id }) => isAsked(asked, id));

export const series = resource<SeriesRow, MaintenanceRecurringRecord>({
  type: 'maintenance_request_recurring',
  section: 'workorders',
  property: 'property_id',
  visible: ({ accountId }, { me }) => accountId === me.accountId,
  hidden: { author_id: true, property_id: true, unit_id: true, request_id: true, posted: true, post_on: true, is_ended: true },
  attributes: { last_date: (row) => (row.posted ? serviceDate(row, row.posted - 1) : null) },
  relations: {
    meta: {
      of: 'maintenance_request_recurring_meta',
      attributes: {
        // Depends on today, so it is worked out on each read and needs no update when a day
        // passes.
        status: (row, { today }) => seriesStatus(row, today),
        has_maintenance_requests: ({ id }, { store }) => store.by(requests, 'recurring_id', id).length > 0,
      },
    },
    property: { of: 'property', one: 'property_id' },
    unit: { of: 'units', one: 'unit_id' },
    equipment: { of: 'property_equipment', one: 'equipment_id' },
    author: { of: 'user', one: 'author_id' },
    categories: { of: 'maintenance_request_category', found: ({ category_id }, { store }) => chainOf(store, category_id) },
  },
  filters: {
    search: containing((row, call) => [`#${row.id}`, row.title, row.description?.replace(/<[^<>]*>/g, ' '), placeName(row, call)]),
    display: (row, asked, { today }) => seriesStatus(row, today) === asked,
    property_id: oneOf(({ property_id }) => property_id),
    unit_id: oneOf(({ unit_id }) => unit_id ?? 0),
    period: oneOf(({ period }) => period),
    category_id: isBelow,
    subcategory_id: isBelow,
    // Both sides are reduced to yes or no. Asking for `Assigned` finds series with equipment, and
    // any other value finds those without.
    equipment_status: ({ equipment_id }, asked) => (asked === MaintenanceAssignmentState.Assigned) === !!equipment_id,
  },
  sorts: { created_at: ({ created_at }) => created_at },
});

export const categoryOfSeries = usedBy(categories, series, 'category_id');
export const seriesOfProperty = goesWith(properties, series, 'property_id');
export const seriesWithoutUnit = staysWithout(units, series, 'unit_id');
/** What they have posted stays on record. */
export const checkUpsOfEquipment = goesWith(equipment, series, 'equipment_id');
