import { Pipe, type PipeTransform, inject } from '@angular/core';
import { DateFormatService } from './date-format.service';
import type { DateFormatKind } from './date-formats.options';
import type { DateInput } from './date-time';

/** A day, or a time on the clock, as it is written; a moment in the account's zone. */
@Pipe({ name: 'dateFormat' })
export class DateFormatPipe implements PipeTransform {
  private readonly dateService = inject(DateFormatService);

  transform(value: DateInput | null | undefined, kind: DateFormatKind): string {
    return value == null ? '' : this.dateService.format(value, kind);
  }
}
