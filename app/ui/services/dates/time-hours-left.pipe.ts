/*
 * Writes how far ahead of now a date lies, in whole hours or, from 72 hours on, in whole days.
 */
import { Pipe, type PipeTransform } from '@angular/core';
import { type DateInput, toDateTime } from './date-time';

/** "5 hr", "13 days" */
@Pipe({ name: 'timeHoursLeft' })
export class TimeHoursLeftPipe implements PipeTransform {
  static transform(this: void, date: DateInput): string {
    const hours = toDateTime(date).diffInHours(toDateTime());
    // Part days are dropped: 100 hours give 4 days.
    if (hours >= 72) return $localize`${Math.floor(hours / 24)} days`;
    // Past dates give negative hours and end up here too.
    return hours < 1 ? $localize`< 1 hr` : $localize`${hours} hr`;
  }

  transform = TimeHoursLeftPipe.transform;
}
