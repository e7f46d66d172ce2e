import { DateTime, type DurationLikeObject } from 'luxon';
import { RecurrenceFrequency } from '@app/core/model/recurrence-frequency';

const steps: Readonly<Record<RecurrenceFrequency, DurationLikeObject>> = {
  [RecurrenceFrequency.Frequency1day]: { days: 1 },
  [RecurrenceFrequency.Frequency1week]: { weeks: 1 },
  [RecurrenceFrequency.Frequency2week]: { weeks: 2 },
  [RecurrenceFrequency.Frequency4week]: { weeks: 4 },
  [RecurrenceFrequency.Frequency1month]: { months: 1 },
  [RecurrenceFrequency.Frequency2month]: { months: 2 },
  [RecurrenceFrequency.Frequency3month]: { months: 3 },
  [RecurrenceFrequency.Frequency6month]: { months: 6 },
  [RecurrenceFrequency.Frequency1year]: { years: 1 },
};

export const frequencies = Object.keys(steps).map(Number) as RecurrenceFrequency[];

/**
 * The dates of a series until the end of its last day, at most one more than `most`. They are counted from the start, so that the
 * 31st of January is followed by the last of February and the 31st of March, and keep their time on the clock.
 */
export function seriesDates(start: DateTime, frequency: RecurrenceFrequency, end: string, most: number): DateTime[] {
  const [[unit, count]] = Object.entries(steps[frequency]) as [[keyof DurationLikeObject, number]];
  const last = DateTime.fromISO(end, { zone: start.zone }).endOf('day');
  const dates: DateTime[] = [];
  for (let date = start; date <= last && dates.length <= most; date = start.plus({ [unit]: count * dates.length })) dates.push(date);
  return dates;
}
