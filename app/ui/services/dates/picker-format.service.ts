import { Injectable, inject } from '@angular/core';
import { DateFormatService } from './date-format.service';
import { DateFormat, NamedFormats, TimeFormat } from './date-formats.options';
import { toDateTime } from './date-time';

/** As records hold it. Without a zone, it is one of UTC. */
const MOMENT = /^(\d{4}-\d\d-\d\d)[ T](\d\d:\d\d:\d\d(?:\.\d+)?)(Z|[+-]\d\d:?\d\d)?$/;
const MIDNIGHT = /^00:00:00(\.0+)?(Z|\+00:?00)$/;

/** Between the texts that forms hold, in American order, and those that pickers show, in the account's. */
@Injectable({ providedIn: 'root' })
export class PickerFormatService {
  private readonly dateService = inject(DateFormatService);

  get picklineDateFormat(): string {
    return this.dateService.dateFormat === DateFormat.DD_MM_YYYY ? 'DD/MM/YYYY' : 'MM/DD/YYYY';
  }

  get picklineTimeFormat(): string {
    return this.isHour24 ? 'HH:mm' : 'hh:mm AM';
  }

  /** One wheel between two bars each. */
  get picklineTimeWheelFormat(): string {
    return this.isHour24 ? '|HH|mm|' : '|hh|mm|A|';
  }

  private get isHour24(): boolean {
    return this.dateService.timeFormat === TimeFormat.Hour24;
  }

  /**
   * What a form holds for a date of a record, whichever way the server has written it; nothing for what is no date, such as its zero date.
   * Moments become what the clocks of the account's zone show; bodies of requests carry dates as forms hold them.
   */
  toFormDate(value: string, withTime = false): string | null {
    const pattern = withTime ? NamedFormats.DatetimeString : NamedFormats.DateString;
    const [, day, clock = '', zone = 'Z'] = MOMENT.exec(value) ?? [];
    const time = clock + zone;
    // Birthdays and other days are stored as their midnight in UTC: in a zone west of it, they would be the day before.
    if (!day || (!withTime && MIDNIGHT.test(time))) return toDateTime(day ?? value).format(pattern) || null;
    return toDateTime(`${day}T${time}`).formatInTimeZone(this.dateService.timeZone, pattern) || null;
  }

  dateStringToPicklineDate(value: string, withTime = false): string {
    return this.dateService.format(value, withTime ? 'datetime:slash' : 'date:slash');
  }

  /** Nothing for what is no date, or not a whole one. */
  picklineDateToDateString(text: string, withTime = false): string | null {
    // Typed dates come without leading zeros, and without the blank in 3:07pm.
    const pattern = this.getFnsParseFormat(withTime).replace('MM', 'M').replace('dd', 'd').replace('HH', 'H');
    const typed = withTime ? text.replace(/\s*([ap]m)$/i, ' $1') : text;
    const date = [pattern, pattern.replace('yyyy', 'yy'), pattern.replace(/\S+/, 'yyyy-M-d')]
      .map((format) => toDateTime(typed, format))
      .find((read) => read.isValid && read.getYear() > 999);
    return date ? date.format(withTime ? NamedFormats.DatetimeString : NamedFormats.DateString) : null;
  }

  /** Of a typed date whose day its month doesn't have: what that month is like. */
  explainDay(text: string, withTime = false): string | undefined {
    const isDayFirst = this.dateService.dateFormat === DateFormat.DD_MM_YYYY;
    const first = this.picklineDateToDateString(text.trim().replace(isDayFirst ? /^\d+(?=\/)/ : /(?<=^\d+\/)\d+/, '1'), withTime);
    if (!first) return undefined;
    const month = toDateTime(first);
    return $localize`${month.format('MMMM yyyy')}:month: has ${month.getDaysInMonth()}:count: days`;
  }

  getFnsParseFormat(withTime = false): string {
    return this.dateService.getFnsFormat(withTime ? 'datetime:slash' : 'date:slash');
  }
}
