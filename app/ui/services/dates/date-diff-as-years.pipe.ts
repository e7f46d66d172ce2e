import { Pipe, type PipeTransform } from '@angular/core';
import { type DateInput, toDateTime } from './date-time';

/** An age in whole years. Somebody born on 29 February is a year older on 1 March. */
@Pipe({ name: 'dateDiffAsYears' })
export class DateDiffAsYearsPipe implements PipeTransform {
  transform(value: DateInput, reference?: DateInput): number {
    const [now, then] = [toDateTime(reference), toDateTime(value)];
    const months = (now.getYear() - then.getYear()) * 12 + now.getMonth() - then.getMonth();
    return Math.floor((now.getDate() < then.getDate() ? months - 1 : months) / 12);
  }
}
