import { NamedFormats, TimeZone } from './date-formats.options';
import { type DateInput, type DateTime, toDateTime } from './date-time';

export class PickerDateHelper {
  /** The earliest day that a picker offers, whole: a bound of this afternoon doesn't exclude today. */
  static getMinDate(value: DateInput | null | undefined): Date | '' {
    return PickerDateHelper.getMaxDate(value);
  }

  static getMaxDate(value: DateInput | null | undefined): Date | '' {
    return value ? toDateTime(toDateTime(value === 'today' ? undefined : value).format()).toDate() : '';
  }

  /** What the clocks of the zone show, as a form holds it. */
  static fromDatetimeZone(value: DateInput, zone: string = TimeZone.AmericaChicago): string {
    return toDateTime(value).formatInTimeZone(zone, NamedFormats.DatetimeString);
  }

  static toDatetimeZone(value: DateInput, zone: string = TimeZone.AmericaChicago): DateTime {
    return toDateTime(value).zonedTimeToUTC(zone);
  }
}
