import { Pipe, type PipeTransform } from '@angular/core';
import { type DateInput, toDateTime } from './date-time';

@Pipe({ name: 'timeHoursLeft' })
export class TimeHoursLeftPipe implements PipeTransform {
  static transform(this: void, date: DateInput): string {
    const hours = toDateTime(date).diffInHours(toDateTime());
    return hours < 1 ? $localize`< 1 hr` : $localize`${hours} hr`;
  }

  transform = TimeHoursLeftPipe.transform;
}
