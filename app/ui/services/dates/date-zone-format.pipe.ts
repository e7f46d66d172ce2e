/*
 * Writes a date on the clocks of a zone through the shared date service, handing an omitted zone
 * on as undefined; null and undefined give an empty text before the service is asked.
 */
import { Pipe, type PipeTransform, inject } from '@angular/core';
import { DateFormatService } from './date-format.service';
import type { DateFormatKind } from './date-formats.options';
import type { DateInput } from './date-time';

/** In the account's zone, unless another is named. */
@Pipe({ name: 'dateZoneFormat' })
export class DateZoneFormatPipe implements PipeTransform {
  private readonly dateService = inject(DateFormatService);

  transform(value: DateInput | null | undefined, kind: DateFormatKind, zone?: string): string {
    return value == null ? '' : this.dateService.formatInTimeZone(value, kind, zone);
  }
}
