import { NamedFormats } from '../services/dates/date-formats.options';
import { type DateTime, toDateTime } from '../services/dates/date-time';
import type { CalendarDisplayType } from './calendar-item';

const toDay = (date: DateTime) => date.format(NamedFormats.DBDateString);
const following = (first: DateTime, count: number) => Array.from({ length: count }, (_, index) => toDay(first.addDays(index)));

/** The days that a calendar shows around one of them, by whole weeks. Days are plain dates, "yyyy-MM-dd". */
export function weeksAround(day: string, type: CalendarDisplayType): string[][] {
  const date = toDateTime(day);
  if (type === 'week') return [following(date.startOfWeek(), 7)];
  const first = date.startOfMonth().startOfWeek();
  const count = Math.ceil((toDateTime(toDay(date.endOfMonth())).diffInDays(first) + 1) / 7);
  return Array.from({ length: count }, (_, index) => following(first.addDays(index * 7), 7));
}

/** The first day of its week or month, or of one that lies before or after that. */
export function startOf(day: string, type: CalendarDisplayType, step = 0): string {
  const date = toDateTime(day);
  return toDay(type === 'week' ? date.startOfWeek().addDays(7 * step) : date.startOfMonth().addMonths(step));
}

/** Where a key leads from a day. */
export function dayByKey(day: string, key: string): string | undefined {
  const date = toDateTime(day);
  const moves: Record<string, () => DateTime> = {
    ArrowLeft: () => date.addDays(-1),
    ArrowRight: () => date.addDays(1),
    ArrowUp: () => date.addDays(-7),
    ArrowDown: () => date.addDays(7),
    Home: () => date.startOfWeek(),
    End: () => date.startOfWeek().addDays(6),
    PageUp: () => date.addMonths(-1),
    PageDown: () => date.addMonths(1),
  };
  return Object.hasOwn(moves, key) ? toDay(moves[key]!()) : undefined;
}
