/*
 * Sorts timeline entries into calendar days for display. The caller's zone decides the day of an
 * entry, and the entries of one day keep the order they came in.
 */
import { toDateTime } from '@app/ui/services/dates/date-time';

interface Entry {
  created_at: string;
}

export interface TimelineDay<Item extends Entry> {
  /** "yyyy-MM-dd" */
  date: string;
  entries: Item[];
}

/** By the calendar of the account, the newest day first. */
export function groupByDay<Item extends Entry>(entries: readonly Item[], zone: string): TimelineDay<Item>[] {
  const days = new Map<string, Item[]>();
  for (const entry of entries) {
    // The same instant can fall on different days: 03:00 UTC on March 2 is still March 1 in New
    // York.
    const date = toDateTime(entry.created_at).formatInTimeZone(zone, 'yyyy-MM-dd');
    days.set(date, [...(days.get(date) ?? []), entry]);
  }
  // Dates written year first sort as text in the order of time, so comparing them backwards puts
  // the newest on top.
  return [...days].map(([date, own]) => ({ date, entries: own })).sort((one, other) => other.date.localeCompare(one.date));
}
