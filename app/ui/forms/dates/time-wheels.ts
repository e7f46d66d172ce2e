/*
 * Maps the parts of a time layout to columns, each of which translates between a time and a
 * position in its entries.
 */
import type { DateTime } from '../../services/dates/date-time';

export interface TimeWheel {
  label: string;
  entries: string[];
  /** The position that stands for the time. */
  get(time: DateTime): number;
  set(time: DateTime, position: number): DateTime;
}

const numbers = (count: number, from = 0) => Array.from({ length: count }, (_entry, index) => String(index + from).padStart(2, '0'));

const wheels: Record<string, TimeWheel> = {
  HH: {
    label: $localize`Hours`,
    entries: numbers(24),
    get: (time) => time.getHours(),
    set: (time, hours) => time.setHours(hours),
  },
  hh: {
    label: $localize`Hours`,
    // Twelve comes first on the clock.
    entries: ['12', ...numbers(11, 1)],
    // Hours 0 and 12 both give position 0, the "12".
    get: (time) => time.getHours() % 12,
    // Stays in the present half of the day: position 3 at 14:00 gives 15.
    set: (time, hours) => time.setHours(hours + (time.getHours() < 12 ? 0 : 12)),
  },
  mm: {
    label: $localize`Minutes`,
    entries: numbers(60),
    get: (time) => time.getMinutes(),
    set: (time, minutes) => time.setMinutes(minutes),
  },
  A: {
    label: $localize`Morning or afternoon`,
    entries: ['AM', 'PM'],
    get: (time) => (time.getHours() < 12 ? 0 : 1),
    // Moves the same clock hour to the other half: 15:00 set to AM gives 3.
    set: (time, half) => time.setHours((time.getHours() % 12) + half * 12),
  },
};

/** The columns of a layout such as "|hh|mm|A|". */
export function timeWheels(format: string): TimeWheel[] {
  // The empty pieces outside the outer bars, like unknown names, give no column.
  return format.split('|').flatMap((name) => wheels[name] ?? []);
}
