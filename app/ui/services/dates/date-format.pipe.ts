import { Pipe, type PipeTransform, inject } from '@angular/core';
import { DateFormatService } from './date-format.service';
import type { DateFormatKind } from './date-formats.options';
import type { DateInput } from './date-time';

/** A day, or a time on the clock, as it is written; a moment in the account's zone. Open pages follow when the account changes either. */
@Pipe({ name: 'dateFormat', pure: false })
export class DateFormatPipe implements PipeTransform {
  private readonly dateService = inject(DateFormatService);
  private known?: { readonly value: DateInput; readonly kind: DateFormatKind; readonly style: string; readonly text: string };

  transform(value: DateInput | null | undefined, kind: DateFormatKind): string {
    if (value == null) return '';
    const { dateFormat, timeFormat, timeZone } = this.dateService;
    const style = `${dateFormat} ${timeFormat} ${timeZone}`;
    const { known } = this;
    if (known?.value !== value || known.kind !== kind || known.style !== style) {
      this.known = { value, kind, style, text: this.dateService.format(value, kind) };
    }
    return this.known!.text;
  }
}
