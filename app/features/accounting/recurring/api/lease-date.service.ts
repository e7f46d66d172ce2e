/*
 * Lets forms count recurring dates with their own date values: each is turned into a day string,
 * counted by the functions of `recurrence-dates`, and a resulting date comes back as a `DateTime`.
 */
import { Injectable } from '@angular/core';
import { NamedFormats } from '@app/ui/services/dates/date-formats.options';
import { type DateInput, DateTime } from '@app/ui/services/dates/date-time';
import type { RecurrenceFrequency } from '@app/core/model/recurrence-frequency';
import { dueDayOf, hasNotifyPeriod, inMonth, isLastDayOfTheMonth, nextDate } from './recurrence-dates';

/**
 * Those functions cut the string by position and compare it as text, so the time of day must be
 * gone.
 */
const toDay = (date: DateInput): string => DateTime.from(date).format(NamedFormats.DBDateString);

/** The dates of recurring invoices, for forms. */
@Injectable({ providedIn: 'root' })
export class LeaseDateService {
  readonly hasNotifyPeriod = hasNotifyPeriod;
  readonly isLastDayOfTheMonth = isLastDayOfTheMonth;

  /**
   * Null without a date or for a frequency below one month. The 29th, 30th and 31st all give 31,
   * which stands for the last day.
   */
  getDueDay(frequency: number | null | undefined, date: DateInput | null | undefined): number | null {
    return dueDayOf(frequency, date && toDay(date));
  }

  /**
   * With due day 31, a monthly step from 28 February leads to 31 March; with null it would be 28
   * March.
   */
  getNextPeriodDate(date: DateInput, dueDay: number | null, frequency: RecurrenceFrequency): DateTime {
    return DateTime.from(nextDate(toDay(date), dueDay, frequency));
  }

  /**
   * A day that the month lacks becomes its last one: 31 in April gives the 30th.
   */
  setMonthDate(date: DateInput, day: number): DateTime {
    return DateTime.from(inMonth(toDay(date), day));
  }
}
