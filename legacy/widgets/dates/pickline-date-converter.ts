/*
 * Translates between the account's date format, the control kit's format and the month-first text
 * of list filters.
 */
import { DateFormat } from '@app/ui/services/dates/date-formats.options';
import { toDateTime } from '@app/ui/services/dates/date-time';
import { toPattern } from './date-pattern';

/** In which order the control kit writes dates. */
export enum PicklineDateFormat {
  MM_DD_YY = 'MM/DD/YY',
  DD_MM_YY = 'DD/MM/YY',
}

export class PicklineDateConverter {
  static transformUserFormatToPicklineDateFormat(format: string): PicklineDateFormat {
    // Anything but the day-first format, unknown ones included, counts as month first.
    return format === DateFormat.DD_MM_YYYY ? PicklineDateFormat.DD_MM_YY : PicklineDateFormat.MM_DD_YY;
  }

  static transformPicklineFormatToUserDateFormat(format: PicklineDateFormat): DateFormat {
    return format === PicklineDateFormat.DD_MM_YY ? DateFormat.DD_MM_YYYY : DateFormat.MM_DD_YYYY;
  }

  /** As list filters write it. */
  static transformPicklineDateToSystemDate(text: string, format: PicklineDateFormat): string {
    // The text is read by the account's pattern, with a four-digit year, and not by the kit's
    // short one: 31/12/2024 becomes 12/31/2024.
    const written = PicklineDateConverter.transformPicklineFormatToUserDateFormat(format).toUpperCase();
    return toDateTime(text, toPattern(written)).format();
  }
}
