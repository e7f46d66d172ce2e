/*
 * Turns dates of mixed kinds into text for AngularJS templates. The filters pass their input
 * through one reader, which yields either a valid date or nothing, so that each can choose its own
 * fallback. The two that follow the account take its settings at the time of the call, not when
 * the filter is created, and translate capital-letter patterns before formatting.
 */
import { DateFormat, TimeFormat, TimeZone } from '@app/ui/services/dates/date-formats.options';
import { type DateTime, toDateTime } from '@app/ui/services/dates/date-time';
import { DateDisplayFormat } from '../../core/model/date-display-format';
import type { StoreService } from '../../core/user/store.service';
import type { Translate } from '../texts/text-filters';
import { toPattern } from './date-pattern';

/** A number is a timestamp. */
export type LegacyDate = string | number | Date | null | undefined;

/**
 * Callers need only one check for missing and unreadable input alike: both come back as undefined.
 * The number 0 is not missing here, but a timestamp.
 */
function read(value: LegacyDate): DateTime | undefined {
  if (value === null || value === undefined || value === '') return undefined;
  const date = toDateTime(typeof value === 'number' ? new Date(value) : value);
  return date.isValid ? date : undefined;
}

/** As the account owner writes dates. What is no date stays as it is. */
export function dateFormatFilter(storeService: StoreService) {
  return (value: LegacyDate, format?: string): LegacyDate => {
    // The word "date" selects the form with a month name, any other format is used as given, and
    // an empty one falls back to the account's pattern.
    const own = storeService.auth._masterOrSelf().date_format_to_string ?? DateFormat.MM_DD_YYYY;
    const named = own === DateFormat.MM_DD_YYYY ? DateDisplayFormat.MMM_DD_YYYY : 'DD MMM, YYYY';
    return read(value)?.format(toPattern(format === 'date' ? named : format || own.toUpperCase())) ?? value;
  };
}
dateFormatFilter.$inject = ['StoreService'];

export function parseToUserFormat(format?: string, date: string = DateDisplayFormat.MM_DD_YYYY, time: string = TimeFormat.AM_PM): string {
  if (format === undefined) return '';
  const wanted = format.toLowerCase();
  const named = date.toLowerCase().startsWith('d') ? 'DD MMM, YYYY' : DateDisplayFormat.MMM_DD_YYYY;
  // The format is only a hint about which parts are wanted. "MM/DD/YYYY h:mm" has a d and an h, so
  // it gives the account's date and time patterns; "h:mm" gives the time alone.
  if (wanted.includes('h')) return wanted.includes('d') ? `${date.toUpperCase()} ${time}` : time;
  if (wanted === 'll') return named;
  if (wanted === 'lll') return `${named} ${time}`;
  return (format || date).toUpperCase();
}

/** A moment by the clocks of the account, or of another zone. */
export function convertByTimezoneFilter(storeService: StoreService) {
  return (value: LegacyDate, format?: string, zone?: string): string => {
    if (!value) return '-';
    const owner = storeService.auth._masterOrSelf();
    const date = owner.date_format_to_string ?? DateFormat.MM_DD_YYYY;
    // Without a format the parser returns empty text, and the account's date pattern steps in,
    // without a time.
    const pattern = parseToUserFormat(format, date, owner.time_format_to_string) || date.toUpperCase();
    return read(value)?.formatInTimeZone(zone || owner.time_zone || TimeZone.AmericaChicago, toPattern(pattern)) ?? '-';
  };
}
convertByTimezoneFilter.$inject = ['StoreService'];

/** "5 March" */
export function messageDayMonthFilter() {
  return (value: LegacyDate): string => read(value)?.format('d MMMM') ?? '—';
}

/** "2 hours ago", by the largest unit that has passed as a whole. */
export function timePassedFilter(trans: Translate) {
  return (earlier: LegacyDate, later: LegacyDate = new Date()): string => {
    const [from, to] = [earlier, later].map((date) => read(date)?.utcToZonedTime(TimeZone.UTC));
    const counts =
      from && to
        ? ([
            ['year', to.diffInYears(from)],
            ['month', to.diffInMonths(from)],
            ['day', to.diffInDays(from)],
            ['hour', to.diffInHours(from)],
            ['minute', to.diffInMinutes(from)],
            ['second', to.diffInSeconds(from)],
          ] as const)
        : [];
    // The order from year to second decides. After 90 minutes the hour count is 1 and the minute
    // count 90, so the hour is taken. Unreadable dates, or an earlier date that lies in the
    // future, leave no count above zero and read as just now.
    const [unit, count] = counts.find(([, passed]) => passed > 0) ?? [];
    if (!unit) return trans('general.just_now');
    return `${count} ${trans(`general.${unit}`, { count }).toLowerCase()} ${trans('general.ago').toLowerCase()}`;
  };
}
timePassedFilter.$inject = ['transFilter'];
