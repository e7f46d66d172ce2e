import { Pipe, type PipeTransform } from '@angular/core';
import { type DateInput, toDateTime } from './date-time';

/** Whole days between two dates; with a sign only when it is asked for: below zero for a value that lies before the reference. */
@Pipe({ name: 'dateDiffInDays' })
export class DateDiffInDaysPipe implements PipeTransform {
  transform(value: DateInput | null | undefined, reference?: DateInput, isAbsolute = true): number {
    if (!value) return 0;
    const days = toDateTime(value).diffInDays(toDateTime(reference));
    return isAbsolute ? Math.abs(days) : days;
  }
}
