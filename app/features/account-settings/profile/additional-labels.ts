/*
 * Gives the translated labels for date, time and measurement settings.
 */
import { DateFormat, TimeFormat } from '@app/ui/services/dates/date-formats.options';

export const dateFormatI18n: Record<DateFormat, string> = {
  [DateFormat.MM_DD_YYYY]: $localize`Month/Day/Year`,
  [DateFormat.DD_MM_YYYY]: $localize`Day/Month/Year`,
};

export const timeFormatI18n: Record<TimeFormat, string> = {
  [TimeFormat.AM_PM]: $localize`12 hours`,
  [TimeFormat.Hour24]: $localize`24 hours`,
};

/**
 * Keyed by plain strings, so the compiler won't report a missing unit as it does above.
 */
export const measurementI18n: Record<string, string> = { feet: $localize`Imperial`, meter: $localize`Metric` };
