/*
 * Groups months of rent by year for display, with a short name and a status for each.
 */
import {
  type TransactionExtendedStatus,
  TransactionExtendedStatusHelper,
  TransactionStatus,
} from '@app/features/accounting/transaction/api/transaction-status';
import { DateTime } from '@app/ui/services/dates/date-time';
import type { BackRentPeriod } from './credit-bureau';

export interface RentHistoryEntry {
  /** "Jan". */
  month: string;
  paid: boolean;
  status: TransactionExtendedStatus;
}

/** By years, the first month first. */
export function getHistory(periods: readonly BackRentPeriod[]): Record<string, RentHistoryEntry[]> | null {
  // `null` lets callers test the result itself.
  if (!periods.length) return null;
  const history: Record<string, RentHistoryEntry[]> = {};
  // Sorts a copy, because `sort` works in place. Text order is date order here, as the year comes
  // first: '2023-11-05' lands under '2023' as "Nov".
  for (const { date, status, meta } of [...periods].sort((one, other) => one.date.localeCompare(other.date))) {
    (history[date.slice(0, 4)] ??= []).push({
      month: DateTime.from(date).format('MMM'),
      paid: status === TransactionStatus.Paid,
      status: TransactionExtendedStatusHelper.getExtendedStatus(status, meta),
    });
  }
  return history;
}
