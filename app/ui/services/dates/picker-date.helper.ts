import { NamedFormats, TimeZone } from './date-formats.options';
import { type DateInput, type DateTime, toDateTime } from './date-time';

export class PickerDateHelper {
  /** The earliest day that a picker offers; "today" begins with today. */
  static getMinDate(value: DateInput | null | undefined): Date | '' {
    if (value === 'today') return toDateTime(toDateTime().format()).toDate();
    return PickerDateHelper.getMaxDate(value);
  }

  static getMaxDate(value: DateInput | null | undefined): Date | '' {
    return value ? toDateTime(value).toDate() : '';
  }

  /** What the clocks of the zone show, as a form holds it. */
  static fromDatetimeZone(value: DateInput, zone: string = TimeZone.AmericaChicago): string {
    return toDateTime(value).formatInTimeZone(zone, NamedFormats.DatetimeString);
  }

  static toDatetimeZone(value: DateInput, zone: string = TimeZone.AmericaChicago): DateTime {
    return toDateTime(value).zonedTimeToUTC(zone);
  }
}
