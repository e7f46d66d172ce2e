import { RecurrenceFrequency } from '@app/core/model/recurrence-frequency';

/**
 * The days of recurring invoices and requests, as "yyyy-MM-dd": counted here for the forms that announce them and for the local API that
 * posts them.
 */
export interface Interval {
  readonly days?: number;
  readonly months?: number;
}

interface Step extends Interval {
  /** How long it is at least, against the days by which invoices come early. */
  readonly least: number;
}

const steps: Readonly<Record<number, Step | undefined>> = {
  [RecurrenceFrequency.Frequency1day]: { days: 1, least: 1 },
  [RecurrenceFrequency.Frequency1week]: { days: 7, least: 7 },
  [RecurrenceFrequency.Frequency2week]: { days: 14, least: 14 },
  [RecurrenceFrequency.Frequency4week]: { days: 28, least: 28 },
  [RecurrenceFrequency.Frequency1month]: { months: 1, least: 30 },
  [RecurrenceFrequency.Frequency2month]: { months: 2, least: 61 },
  [RecurrenceFrequency.Frequency3month]: { months: 3, least: 91 },
  [RecurrenceFrequency.Frequency6month]: { months: 6, least: 183 },
  [RecurrenceFrequency.Frequency1year]: { months: 12, least: 365 },
};

/** Stands for the last day of every month. */
export const LAST_DAY = 31;

export const isLastDayOfTheMonth = (day: number): boolean => day > 28;

export const hasDueDay = (frequency: number | null | undefined): boolean => (frequency ?? 0) >= RecurrenceFrequency.Frequency1month;

const DAY = 86_400_000;

const toDay = (time: number): string => new Date(time).toISOString().slice(0, 10);

const lastOf = (year: number, month: number): number => new Date(Date.UTC(year, month, 0)).getUTCDate();

export const addDays = (date: string, days: number): string => toDay(Date.parse(date) + days * DAY);

/** Of a recurrence that begins on that date. */
export function dueDayOf(frequency: number | null | undefined, date: string | null | undefined): number | null {
  if (!date || !hasDueDay(frequency)) return null;
  const day = Number(date.slice(8, 10));
  return isLastDayOfTheMonth(day) ? LAST_DAY : day;
}

/** That day of its month, or the last one where there is none. */
export function inMonth(date: string, day: number): string {
  const [year, month] = date.split('-').map(Number) as [number, number];
  return `${date.slice(0, 8)}${String(Math.min(day, lastOf(year, month))).padStart(2, '0')}`;
}

function addMonths(date: string, months: number): string {
  const [year, month, day] = date.split('-').map(Number) as [number, number, number];
  return inMonth(toDay(Date.UTC(year, month - 1 + months, 1)), day);
}

/** So many intervals after the first date, which 31 January has followed by the end of February and by 31 March. */
export const dateAfter = (first: string, { days, months = 0 }: Interval, times: number): string =>
  days ? addDays(first, days * times) : addMonths(first, months * times);

/** One step later. A year goes by the date alone, whatever the due day. */
export function nextDate(date: string, dueDay: number | null, frequency: RecurrenceFrequency): string {
  const { days, months } = steps[frequency]!;
  if (days) return addDays(date, days);
  const next = addMonths(date, months!);
  return dueDay && frequency !== RecurrenceFrequency.Frequency1year ? inMonth(next, dueDay) : next;
}

/** The first date from that day on, of a recurrence that begins with `first`. */
export function nextDateFrom(day: string, first: string, dueDay: number | null, frequency: RecurrenceFrequency): string {
  let date = first;
  while (date < day) date = nextDate(date, dueDay, frequency);
  return date;
}

/** More than these at once are a mistake in the dates. */
export const MOST_AT_ONCE = 500;

/** The dates of a recurrence until a day, such as all that are posted at once when it begins in the past. */
export function datesUntil(until: string, first: string, frequency: RecurrenceFrequency): string[] {
  const day = dueDayOf(frequency, first);
  const dates: string[] = [];
  for (let date = first; date <= until && dates.length <= MOST_AT_ONCE; date = nextDate(date, day, frequency)) dates.push(date);
  return dates;
}

export interface Schedule {
  /** Of the month, where it comes by months. */
  readonly day: number | null;
  readonly period: RecurrenceFrequency;
}

/** The invoice that is to come. */
export interface NextInvoice {
  readonly date: string;
  /** When it would be due on the first schedule. It pays for the same time, whatever other due days have made of its date. */
  readonly owed: { readonly date: string; readonly day: number | null };
}

export const invoiceOn = (date: string, day: number | null): NextInvoice => ({ date, owed: { date, day } });

/** The one after it: on the due day, also where this one isn't. */
export const following = ({ date, owed }: NextInvoice, { day, period }: Schedule): NextInvoice => ({
  date: nearest(nextDate(date, null, period), period === RecurrenceFrequency.Frequency1year ? null : day),
  owed: { ...owed, date: nextDate(owed.date, owed.day, period) },
});

/** The first that is still to come. */
export function upcoming(first: NextInvoice, schedule: Schedule, today: string): NextInvoice {
  let next = first;
  while (next.date < today) next = following(next, schedule);
  return next;
}

export interface PostedInvoices {
  /** The date of the last one. */
  readonly previous: string;
  readonly next: NextInvoice;
}

/**
 * The next invoice once the schedule is another: about one period after the previous one. So none is skipped, no two come close together,
 * and in the end there are as many as before. Where its new day is over, it stays, and the new day holds from the one after it.
 */
export function reschedule({ previous, next }: PostedInvoices, before: Schedule, { day, period }: Schedule, today: string): NextInvoice {
  if (day === before.day && period === before.period) return next;
  const { date } = next.owed;
  const isSamePeriod = period === before.period;
  const due = isSamePeriod ? nextDate(previous, dueDayOf(period, previous), period) : date;
  const moved = nearest(due < today ? today : due, day);
  return {
    date: moved < today || moved <= previous ? next.date : moved,
    owed: isSamePeriod ? next.owed : { date, day: dueDayOf(period, date) },
  };
}

/** The due day that is nearest to a date, or the date itself where none is set. */
function nearest(date: string, dueDay: number | null): string {
  if (!dueDay) return date;
  const distance = (other: string) => Math.abs(Date.parse(other) - Date.parse(date));
  const days = [0, 1, -1].map((months) => inMonth(addMonths(inMonth(date, 1), months), dueDay));
  return days.sort((one, other) => distance(one) - distance(other))[0]!;
}

/** Of a lease. Without an end it goes on. */
interface Term {
  readonly from: string;
  readonly to: string | null;
}

/** The day on which a lease brings an invoice, or nothing where it no longer does. */
export function dueWithin(term: Term, { date, owed }: NextInvoice, frequency: RecurrenceFrequency): string | null {
  const { to } = term;
  if (to && (owed.date > to || (owed.date === to && !paysForTimeBehind(to, term, frequency)))) return null;
  // What has been put off is due before the tenants leave.
  return to && date > to ? to : date;
}

/** On its last day a lease brings something where a month ends, its own or that of the calendar, and never for a period ahead. */
function paysForTimeBehind(lastDay: string, { from }: Term, frequency: RecurrenceFrequency): boolean {
  const start = nextDateFrom(lastDay, from, dueDayOf(frequency, from), frequency);
  const dayAfter = addDays(lastDay, 1);
  return start === dayAfter || (start !== lastDay && hasDueDay(frequency) && dayAfter.endsWith('-01'));
}

export const hasNotifyPeriod = (frequency: number, days: number): boolean => (steps[frequency]?.least ?? 0) > days;
