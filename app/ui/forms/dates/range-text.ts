/*
 * Joins both ends of a range with a dash; a missing end leaves its side blank: "Jan 05, 2024 - ".
 */
import type { DateFormatService } from '../../services/dates/date-format.service';
import type { DateRange } from './date-range.helper';

/** "Jan 05, 2024 - Jan 20, 2024", as the account writes dates. */
export function rangeText({ gte, lte }: DateRange, dateService: DateFormatService): string {
  if (!gte && !lte) return '';
  return [gte, lte].map((day) => (day ? dateService.format(day, 'date') : '')).join(' - ');
}
