import { RecurrenceFrequency } from '@app/core/model/recurrence-frequency';

/**
 * The days of recurring invoices, as "yyyy-MM-dd": counted here for the forms that announce them and for the local API that posts them.
 */
interface Step {
  readonly days?: number;
  readonly months?: number;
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

/** From when until when. Without an end it goes on. */
interface Term {
  readonly from: string;
  readonly to: string | null;
}

/**
 * Whether a lease still owes what is due on that date. On its last day it does where a month ends, its own or that of the calendar: the
 * weeks behind are to be paid, and never a period ahead.
 */
export function isOwed(date: string, { from, to }: Term, frequency: RecurrenceFrequency): boolean {
  if (!to || date !== to) return !to || date < to;
  const next = nextDateFrom(to, from, dueDayOf(frequency, from), frequency);
  const dayAfter = addDays(to, 1);
  return next === dayAfter || (next !== to && hasDueDay(frequency) && dayAfter.endsWith('-01'));
}

export const hasNotifyPeriod = (frequency: number, days: number): boolean => (steps[frequency]?.least ?? 0) > days;
