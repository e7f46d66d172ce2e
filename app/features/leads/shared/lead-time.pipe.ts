import { Pipe, type PipeTransform, inject } from '@angular/core';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { toDateTime } from '@app/ui/services/dates/date-time';

/** "Today, 9:42 AM", on the clocks of the account. Only other years are named. */
@Pipe({ name: 'leadTime' })
export class LeadTimePipe implements PipeTransform {
  private readonly dateFormatService = inject(DateFormatService);

  transform(value: string): string {
    const service = this.dateFormatService;
    const at = toDateTime(value).utcToZonedTime(service.timeZone);
    const isThisYear = at.getYear() === service.today().getYear();
    return `${at.formatRelative(service.getFnsFormat(isThisYear ? 'shortdate' : 'date'))}, ${service.format(at, 'time')}`;
  }
}
