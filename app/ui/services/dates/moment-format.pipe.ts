import { Pipe, type PipeTransform, inject } from '@angular/core';
import { DateFormatService } from './date-format.service';
import type { DateFormatKind } from './date-formats.options';
import { DateUtils } from './date-utils';

/** When something happened, as records hold it, on the calendar and clock of the account. */
@Pipe({ name: 'momentFormat' })
export class MomentFormatPipe implements PipeTransform {
  private readonly dateFormatService = inject(DateFormatService);

  transform(value: string | null | undefined, kind: DateFormatKind): string {
    return value ? this.dateFormatService.formatInTimeZone(DateUtils.dateFromDBDatetime(value), kind) : '';
  }
}
