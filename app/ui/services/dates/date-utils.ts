import { type DateInput, toDateTime } from './date-time';

const DATETIME_ZONE = /^\d{4}-\d{2}-\d{2}T\d{2}:\d{2}:\d{2}(\.\d+)?(Z|-\d{2}:\d{2})?$/;
const ZERO_DATE = /^0000[-/]00[-/]00 00:00:00$/;

export class DateUtils {
  static isDatetimeZone(text: string): boolean {
    return DATETIME_ZONE.test(text);
  }

  /** Nothing for an empty value and for the zero dates of the server. */
  static dateToDatetimeZone(value: DateInput | null | undefined): string | null {
    if (!value || (typeof value === 'string' && ZERO_DATE.test(value))) return null;
    return toDateTime(value).toISOString() || null;
  }
}
