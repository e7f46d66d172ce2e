import { DateFormat, DatePatterns } from '@app/ui/services/dates/date-formats.options';
import { DateTime } from 'luxon';
import type { Call } from '../../core/call';
import { users } from '../accounts/users';
import { nameOf } from '../contacts/name-of';
import type { Report } from './report.part';

/** Whose report it is, and what it was made from. */
export function headOf(call: Call, filters: Readonly<Record<string, string | null | undefined>>): Pick<Report, 'dayPattern' | 'facts'> {
  const owner = call.store.find(users, call.me.accountId)!;
  const { date } = DatePatterns[owner.date_format_to_string as DateFormat] ?? DatePatterns[DateFormat.MM_DD_YYYY];
  const facts = Object.entries({ Account: owner.company || nameOf(owner), 'Made on': dayText(date)(call.today), ...filters });
  return { dayPattern: date, facts: facts.flatMap(([label, value]) => (value ? [[label, value] as const] : [])) };
}

export const dayText =
  (pattern: string) =>
  (day: string): string =>
    DateTime.fromISO(day).toFormat(pattern);
