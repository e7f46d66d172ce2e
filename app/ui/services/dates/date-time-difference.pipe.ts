import { Pipe, type PipeTransform } from '@angular/core';
import { type DateInput, toDateTime } from './date-time';

/** How long it is from one date to another, such as "3 months". */
@Pipe({ name: 'dateTimeDifference' })
export class DateTimeDifferencePipe implements PipeTransform {
  transform(value: DateInput | null | undefined, reference?: DateInput): string {
    return value ? toDateTime(value).timeDifference(toDateTime(reference)) : '';
  }
}
