import { addDays } from '@app/features/accounting/recurring/api/recurrence-dates';
import { RentChangeAmountHelper } from '@app/features/leases/api/rent-change';
import type { Work } from '../../core/work';
import { type RecurringRow, recurringTable } from '../accounting/rows';
import { chargeLateFees, stampFees } from './late-fees';
import { endOf, hasEnded } from './lease-status';
import { type LeaseRow, leases } from './leases';

/** The rent, as it is invoiced on that date. */
export function changedRent({ increase_rent }: LeaseRow, rent: RecurringRow, date: string): RecurringRow {
  if (!rent.is_rent || !increase_rent || increase_rent.start_date > date) return rent;
  const amount = RentChangeAmountHelper.getNewRentAmount({ ...increase_rent, currentAmount: rent.amount });
  return { ...rent, amount, shares: RentChangeAmountHelper.getNewShares(rent.shares, increase_rent) };
}

/** The same, once it is invoiced: from then on it is the rent. */
export function rentOn({ store }: Work, lease: LeaseRow, rent: RecurringRow, date: string): RecurringRow {
  const changed = changedRent(lease, rent, date);
  if (changed === rent) return rent;
  store.change(leases, lease.id, { increase_rent: null });
  return store.change(recurringTable, rent.id, { amount: changed.amount, shares: changed.shares });
}

/** What was planned for the time behind the end of a lease is cancelled once it has ended. Changed late fees begin on their day. */
export function followRentChange(work: Work, lease: LeaseRow, today: string): void {
  const { id, increase_rent, later_late_fees: later } = lease;
  const end = endOf(lease);
  const isOver = hasEnded(lease, today);
  const isBehind = (change: { start_date: string } | null | undefined) => !!end && !!change && change.start_date > end;
  if (isOver && isBehind(increase_rent)) work.store.change(leases, id, { increase_rent: null });
  if (isBehind(later)) {
    if (isOver) work.store.change(leases, id, { later_late_fees: null });
  } else if (later && later.start_date <= today) {
    const dayBefore = addDays(later.start_date, -1);
    chargeLateFees(work, lease, dayBefore);
    const checked_on = [lease.checked_on ?? '', dayBefore].sort().at(-1)!;
    const late_fee_settings = stampFees(work, lease.late_fee_settings, later.late_fee_settings);
    work.store.change(leases, id, { late_fee_settings, later_late_fees: null, checked_on });
  }
}
