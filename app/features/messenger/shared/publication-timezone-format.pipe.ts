/*
 * Formats a moment for display, leaving out the date when it falls on the current day.
 */
import { Pipe, type PipeTransform, inject } from '@angular/core';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { type DateInput, toDateTime } from '@app/ui/services/dates/date-time';

/** The time of today, else date and time, in the account's zone. */
@Pipe({ name: 'publicationTimezoneFormat' })
export class PublicationTimezoneFormatPipe implements PipeTransform {
  private readonly dateFormatService = inject(DateFormatService);

  transform(value: DateInput | null | undefined): string {
    // Missing values, and a zero, give an empty text.
    if (!value) return '';
    // The day is judged in the account's zone, which may differ from the browser's.
    const isToday = toDateTime(value).utcToZonedTime(this.dateFormatService.timeZone).isToday();
    return this.dateFormatService.format(value, isToday ? 'time' : 'datetime');
  }
}
