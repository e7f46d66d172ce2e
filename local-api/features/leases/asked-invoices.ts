import { type NextInvoice, dueWithin, invoiceOn, nextDate } from '@app/features/accounting/recurring/api/recurrence-dates';
import { TransactionAccount } from '@app/features/accounting/transaction/api/transaction-account';
import type { Rows } from '../../core/store';
import type { Work } from '../../core/work';
import { hasFailed, paymentsOf } from '../accounting/figures';
import { type RecurringRow, type TransactionRow, recurringTable, transactionTable } from '../accounting/rows';
import { endOf } from './lease-status';
import { type LeaseRow, leases, renewedBy, successorOf, withRenewed } from './leases';

/** The day on which a lease brings an invoice, or nothing where it doesn't. */
export const dueIn = (lease: LeaseRow, next: NextInvoice, { period }: Pick<RecurringRow, 'period'>): string | null =>
  dueWithin({ from: lease.rent_from, to: endOf(lease) }, next, period);

/** As which a charge goes on in another lease. */
export const sameIn = (
  lease: LeaseRow,
  { account_id, is_rent }: Pick<RecurringRow, 'account_id' | 'is_rent'>,
  store: Rows,
): RecurringRow | undefined =>
  store.by(recurringTable, 'lease_id', lease.id).find((each) => (is_rent ? each.is_rent : each.account_id === account_id));

/** What a renewal has no invoice for yet is left to the lease that it renews, behind its last day as well. */
function asksOn(owed: string, lease: LeaseRow, recurring: RecurringRow, store: Rows): boolean {
  // Rent for a part of its time stays. Other charges may have begun before it.
  if (recurring.is_rent && nextDate(owed, null, recurring.period) <= lease.rent_from) return false;
  if (dueIn(lease, invoiceOn(owed, null), recurring)) return true;
  const renewal = successorOf(lease, store);
  const same = renewal && sameIn(renewal, recurring, store);
  return !!same && owed < same.start_date && asksOn(owed, renewal, same, store);
}

/**
 * Whether a lease asks for what it has posted. Invoices come early, and its first and last day, its end and its renewal are often entered
 * late: it follows from these alone, in whichever order they came. `dueIn` says the same of what is still to be posted.
 */
export function isAskedFor(invoice: TransactionRow, store: Rows): boolean {
  const { account_id, date, is_latefee, lease_id, owed_on, recurring_id } = invoice;
  const lease = store.find(leases, lease_id);
  if (!lease) return true;
  const isOfRent = is_latefee || account_id === TransactionAccount.ExpenseManagementFee;
  const recurring = isOfRent
    ? store.by(recurringTable, 'lease_id', lease.id).find(({ is_rent }) => is_rent)
    : store.find(recurringTable, recurring_id);
  const owed = owed_on ?? (is_latefee ? null : date);
  const isOfLease = recurring?.lease_id === lease.id;
  if (isOfLease && owed && !asksOn(owed, lease, recurring, store)) return false;
  if (isOfLease && !is_latefee) return true;
  // Late fees, and what recurs beside the lease, have days of their own.
  const end = endOf(renewedBy(lease, store));
  return !end || date <= end;
}

/** What follows from its term. Charges that come once, and what was written by hand, stay as they are. */
const isOfTerm = ({ account_id, is_latefee, recurring_id }: TransactionRow): boolean =>
  !!recurring_id || is_latefee || account_id === TransactionAccount.ExpenseManagementFee;

/** What came early, for the time of the renewal: it would be deleted with the old lease. */
export function passOn({ store }: Work, renewal: LeaseRow): void {
  for (const invoice of store.by(transactionTable, 'lease_id', renewal.previous_id)) {
    const { asks_nothing, date, id, owed_on = date } = invoice;
    if (owed_on < renewal.rent_from || asks_nothing || !isOfTerm(invoice)) continue;
    const recurring = store.find(recurringTable, invoice.recurring_id);
    const recurring_id = (recurring && sameIn(renewal, recurring, store)?.id) ?? null;
    store.change(transactionTable, id, { lease_id: renewal.id, recurring_id });
  }
}

/** Nobody owes what it no longer asks for, nor what goes back of that. Once it does again, it counts as before. */
export function followTerm({ store }: Work, lease: LeaseRow): void {
  for (const invoice of withRenewed(lease, store).flatMap(({ id }) => store.by(transactionTable, 'lease_id', id))) {
    const { asks_nothing, id, is_void } = invoice;
    if (!isOfTerm(invoice)) continue;
    if (isAskedFor(invoice, store)) {
      const restored = asks_nothing && { is_void: false, void_reason: null };
      if (asks_nothing !== undefined) store.change(transactionTable, id, { asks_nothing: undefined, ...restored });
    } else if (asks_nothing === undefined && !is_void) {
      const voided = paymentsOf(invoice, store).every(hasFailed) && {
        is_void: true,
        void_reason: 'By its dates, the lease doesn’t ask for it.',
      };
      store.change(transactionTable, id, { asks_nothing: true, ...voided });
    }
  }
}
