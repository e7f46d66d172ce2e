import { Pipe, type PipeTransform } from '@angular/core';
import { type DateInput, toDateTime } from './date-time';

/** An age in whole years. */
@Pipe({ name: 'dateDiffAsYears' })
export class DateDiffAsYearsPipe implements PipeTransform {
  transform(value: DateInput, reference?: DateInput): number {
    return toDateTime(reference).diffInYears(value);
  }
}
