import { Pipe, type PipeTransform, inject } from '@angular/core';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';

/** "Today, 9:42 AM", on the clocks of the account. Only other years are named. */
@Pipe({ name: 'leadTime' })
export class LeadTimePipe implements PipeTransform {
  private readonly dateFormatService = inject(DateFormatService);

  transform(value: string): string {
    return `${this.dateFormatService.nameDay(value)}, ${this.dateFormatService.format(value, 'time')}`;
  }
}
