import { DateFormat, DatePatterns } from '@app/ui/services/dates/date-formats.options';
import { escapeHtml } from '@app/ui/services/text/escape-html';
import { DateTime } from 'luxon';
import type { Rows } from '../../core/store';
import { userTable } from '../../core/user';
import { nameOf } from '../contacts/name-of';

/** What the details of an item hold is read as it is, so it is written for its reader at once. */
export const moneyText = (amount: number, currency: string): string =>
  new Intl.NumberFormat('en-US', { style: 'currency', currency, currencyDisplay: 'narrowSymbol' }).format(amount);

export function dayText(day: string, readerId: number, store: Rows): string {
  const format = store.find(userTable, readerId)?.date_format_to_string as DateFormat;
  return DateTime.fromISO(day.slice(0, 10)).toFormat((DatePatterns[format] ?? DatePatterns[DateFormat.MM_DD_YYYY]).date);
}

/** As others know an account. */
export const accountName = (id: number | null | undefined, store: Rows): string => nameOf(store.find(userTable, id) ?? {});

/** For details that the feed shows as markup. */
export const asMarkup = (text: string): string => escapeHtml(text);

const MOST_LINES = 10;

/** One below the other, for an e-mail: the first of them. */
export const listed = (lines: readonly string[]): string =>
  [...lines.slice(0, MOST_LINES), ...(lines.length > MOST_LINES ? [`and ${lines.length - MOST_LINES} more`] : [])].join('\n');
