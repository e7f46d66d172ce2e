import { Pipe, type PipeTransform, inject } from '@angular/core';
import { DateFormatService } from './date-format.service';
import type { DateFormatKind } from './date-formats.options';
import type { DateInput } from './date-time';

/** In the browser's zone. */
@Pipe({ name: 'dateFormat' })
export class DateFormatPipe implements PipeTransform {
  private readonly dateService = inject(DateFormatService);

  transform(value: DateInput | null | undefined, kind: DateFormatKind): string {
    return value == null ? '' : this.dateService.format(value, kind);
  }
}
