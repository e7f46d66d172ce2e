import { type NextInvoice, dueWithin, invoiceOn, nextDate } from '@app/features/accounting/recurring/api/recurrence-dates';
import { TransactionAccount } from '@app/features/accounting/transaction/api/transaction-account';
import type { Rows } from '../../core/store';
import type { Work } from '../../core/work';
import { hasFailed, paymentsOf } from '../accounting/figures';
import { type RecurringRow, type TransactionRow, recurringTable, transactionTable } from '../accounting/rows';
import { endOf, hasEnded } from './lease-status';
import { type LeaseRow, leases, renewedBy, successorOf, withRenewed } from './leases';

/** The day on which a lease brings an invoice, or nothing where it doesn't. */
export const dueIn = (lease: LeaseRow, next: NextInvoice, { period }: Pick<RecurringRow, 'period'>): string | null =>
  dueWithin({ from: lease.rent_from, to: endOf(lease) }, next, period);

/** The same charge in another lease: its rent, or what else it asks for on that account. */
export const counterpartIn = (
  lease: LeaseRow,
  { account_id, is_rent }: Pick<RecurringRow, 'account_id' | 'is_rent'>,
  store: Rows,
): RecurringRow | undefined =>
  store.by(recurringTable, 'lease_id', lease.id).find((each) => (is_rent ? each.is_rent : each.account_id === account_id));

/** The first invoice of a renewal also stands for one that is due less than half a period before it. */
export const replaces = (first: string, day: string, period: RecurringRow['period']): boolean =>
  2 * (Date.parse(first) - Date.parse(day)) < Date.parse(nextDate(day, null, period)) - Date.parse(day);

/** Whether a lease asks for the time that begins on that day. */
function asksForTimeFrom(day: string, lease: LeaseRow, charge: RecurringRow, store: Rows): boolean {
  // Whoever moves in during a month may owe all of it, and nothing for the months before. Other charges may begin earlier than the lease.
  if (charge.is_rent && nextDate(day, null, charge.period) <= lease.rent_from) return false;
  if (dueIn(lease, invoiceOn(day, null), charge)) return true;
  // Tenants who stay pay the old lease until the first invoice of the renewal.
  const renewal = successorOf(lease, store);
  const renewed = renewal && counterpartIn(renewal, charge, store);
  return !!renewed && !replaces(renewed.start_date, day, charge.period) && asksForTimeFrom(day, renewal, renewed, store);
}

/** Charges that come once, and what was written by hand, are owed whatever becomes of the lease. */
const followsDates = ({ account_id, is_latefee, recurring_id }: TransactionRow): boolean =>
  !!recurring_id || is_latefee || account_id === TransactionAccount.ExpenseManagementFee;

/**
 * Whether its lease asks for an invoice that is posted. Invoices come early, while first and last day, end and renewal are often entered
 * late: so it follows from these alone, in whichever order they came. `dueIn` says the same of what is still to be posted.
 */
export function isAskedFor(invoice: TransactionRow, store: Rows): boolean {
  const { date, is_latefee, lease_id, pays_from = date, recurring_id } = invoice;
  const lease = store.find(leases, lease_id);
  if (!lease || !followsDates(invoice)) return true;
  const last = renewedBy(lease, store);
  if (is_latefee && hasEnded(last, date)) return false;
  // Late and management fees go with the rent.
  const charge = recurring_id
    ? store.find(recurringTable, recurring_id)
    : store.by(recurringTable, 'lease_id', lease.id).find(({ is_rent }) => is_rent);
  if (charge?.lease_id) return asksForTimeFrom(pays_from, lease, charge, store);
  // What a landlord has made recur for these tenants.
  const end = endOf(last);
  return !end || date <= end;
}

/** Earlier versions have marked what they made void by this reason alone. */
export const markOf = ({ asks_nothing, void_reason }: TransactionRow): boolean | undefined =>
  asks_nothing ?? (void_reason === 'The lease ends before this day.' || undefined);

/** After a change of its dates: nobody owes what a lease no longer asks for, nor what goes back of that. Once it does again, it counts. */
export function reviseInvoices({ store }: Work, lease: LeaseRow): void {
  for (const invoice of withRenewed(lease, store).flatMap(({ id }) => store.by(transactionTable, 'lease_id', id))) {
    const { id, is_void } = invoice;
    const asks_nothing = markOf(invoice);
    if (isAskedFor(invoice, store)) {
      const restored = asks_nothing && { is_void: false, void_reason: null };
      if (asks_nothing !== undefined) store.change(transactionTable, id, { asks_nothing: undefined, ...restored });
    } else if (asks_nothing === undefined && !is_void) {
      const isUnpaid = paymentsOf(invoice, store).every(hasFailed);
      const voided = isUnpaid && { is_void: true, void_reason: 'By its dates, the lease doesn’t ask for it.' };
      store.change(transactionTable, id, { asks_nothing: true, ...voided });
    }
  }
}

/** Before a lease is deleted with its invoices: those that came early for the time of its renewal are that one's. */
export function keepEarly({ store }: Work, lease: LeaseRow): void {
  const renewal = successorOf(lease, store);
  if (!renewal) return;
  for (const invoice of store.by(transactionTable, 'lease_id', lease.id)) {
    const { date, id, pays_from = date } = invoice;
    if (pays_from < renewal.rent_from || markOf(invoice) || !followsDates(invoice)) continue;
    const charge = store.find(recurringTable, invoice.recurring_id);
    const recurring_id = (charge && counterpartIn(renewal, charge, store)?.id) ?? null;
    store.change(transactionTable, id, { lease_id: renewal.id, recurring_id });
  }
}
