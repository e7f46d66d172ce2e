/*
 * Writes a date as a day word when it lies within one calendar day of today, else in the account's
 * pattern for the kind; being pure, it runs again only when an argument changes.
 */
import { Pipe, type PipeTransform, inject } from '@angular/core';
import { DateFormatService } from './date-format.service';
import type { DateFormatKind } from './date-formats.options';
import { type DateInput, toDateTime } from './date-time';

/** "Yesterday", "Today" or "Tomorrow", else the date. */
@Pipe({ name: 'dateFormatRelative' })
export class DateFormatRelativePipe implements PipeTransform {
  private readonly dateService = inject(DateFormatService);

  transform(value: DateInput, kind: DateFormatKind): string {
    return toDateTime(value).formatRelative(this.dateService.getFnsFormat(kind));
  }
}
