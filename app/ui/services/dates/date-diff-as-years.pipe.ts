import { Pipe, type PipeTransform } from '@angular/core';
import { type DateInput, toDateTime } from './date-time';
import { DateUtils } from './date-utils';

/** An age in whole years. Somebody born on 29 February is a year older on 1 March. */
@Pipe({ name: 'dateDiffAsYears' })
export class DateDiffAsYearsPipe implements PipeTransform {
  transform(value: DateInput | null | undefined, reference?: DateInput): number {
    // Neither null nor the zero date of an old record is a birthday.
    if (!value || !DateUtils.dateToDatetimeZone(value)) return 0;
    const [now, then] = [toDateTime(reference), toDateTime(value)];
    const months = (now.getYear() - then.getYear()) * 12 + now.getMonth() - then.getMonth();
    return Math.floor((now.getDate() < then.getDate() ? months - 1 : months) / 12);
  }
}
