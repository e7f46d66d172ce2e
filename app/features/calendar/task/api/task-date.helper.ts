import { NamedFormats } from '@app/ui/services/dates/date-formats.options';
import { type DateInput, type DateTime, toDateTime } from '@app/ui/services/dates/date-time';
import type { Task } from './task';
import { TaskConfig } from './task-config';

const DAY = 24 * 60;

/** All by the calendar and the clocks of the account, whose zone callers give. */
export class TaskDateHelper {
  /** A whole day has to be over first. */
  static isOverdue(
    { is_resolved, is_full_day, remind_date }: Pick<Task, 'is_resolved' | 'is_full_day' | 'remind_date'>,
    zone: string,
  ): boolean {
    if (is_resolved || !remind_date) return false;
    const now = toDateTime();
    return is_full_day ? now.formatInTimeZone(zone, NamedFormats.DBDateString) > remind_date : now.isAfter(remind_date);
  }

  static getMinCreateDate(): DateTime {
    const now = toDateTime().setSeconds(0);
    return now.addMinutes(raise(now.getMinutes()) - now.getMinutes());
  }

  /** On that day, at the time that it is now. */
  static getDefaultCreateDate(date: DateInput, zone: string): DateTime {
    const now = toDateTime().utcToZonedTime(zone);
    const minutes = Math.min(raise(now.getHours() * 60 + now.getMinutes()), DAY - TaskConfig.ROUNDED_MINUTES_VALUE);
    const day = toDateTime(date).utcToZonedTime(zone);
    return day
      .setHours(Math.floor(minutes / 60))
      .setMinutes(minutes % 60)
      .setSeconds(0)
      .zonedTimeToUTC(zone);
  }
}

const raise = (minutes: number) => Math.ceil(minutes / TaskConfig.ROUNDED_MINUTES_VALUE) * TaskConfig.ROUNDED_MINUTES_VALUE;
