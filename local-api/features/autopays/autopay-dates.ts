import { addDays, following, hasDueDay, nextDate, nextDateFrom } from '@app/features/accounting/recurring/api/recurrence-dates';
import { TransactionStatus } from '@app/features/accounting/transaction/api/transaction-status';
import { getAllowedFromDate } from '@app/features/rentals/api/autopay';
import { RecurrenceFrequency } from '@app/core/model/recurrence-frequency';
import type { Rows } from '../../core/store';
import { figuresOf } from '../accounting/figures';
import { type AutopayRow, type RecurringRow, type TransactionRow, autopayTable, transactionTable } from '../accounting/rows';
import { dueIn } from '../leases/asked-invoices';
import { type Clock, endOf, todayOf } from '../leases/lease-status';
import { type LeaseRow, leases } from '../leases/leases';
import { nextInvoiceOf } from '../leases/posting';
import { contactIn } from '../contacts/connected';

/** All due days after a date, also of invoices that are posted already. */
export function* dueDaysAfter(recurring: RecurringRow, after: string, { store }: Pick<Clock, 'store'>): Generator<string, void> {
  const lease = store.find(leases, recurring.lease_id);
  if (!lease) return;
  const posted = store.by(transactionTable, 'recurring_id', recurring.id).filter(({ asks_nothing }) => !asks_nothing);
  yield* [...new Set(posted.map(({ date }) => date))].filter((date) => date > after).sort();
  if (recurring.is_off || recurring.ended_on) return;
  for (let next = nextInvoiceOf(recurring); ; next = following(next, recurring)) {
    const date = dueIn(lease, next, recurring);
    if (!date) return;
    if (date > after) yield date;
  }
}

/** The payer's own, of that due day, once it is posted. */
export function invoiceOn(
  due: string,
  { accountId, payerId, recurring_id }: Pick<AutopayRow, 'accountId' | 'payerId' | 'recurring_id'>,
  work: Pick<Clock, 'store'>,
) {
  const contact = contactIn(work, accountId, payerId);
  return work.store
    .by(transactionTable, 'recurring_id', recurring_id)
    .find(({ date, client_ids }) => date === due && !!contact && client_ids.includes(contact.id));
}

/** Paid by a bank, which may still refuse it. */
export const isOnItsWay = (invoice: TransactionRow, store: Rows): boolean => figuresOf(invoice, store).status === TransactionStatus.Pending;

/** The next one on which the payer will have to pay something: an invoice may be settled before. `isSure` counts only what has arrived. */
export function nextOwedDay(
  recurring: RecurringRow,
  payerId: number,
  after: string,
  { store }: Pick<Clock, 'store'>,
  isSure = false,
): string | undefined {
  const contact = contactIn({ store }, recurring.accountId, payerId);
  const posted = store.by(transactionTable, 'recurring_id', recurring.id);
  const isOwed = (due: string) => {
    const invoices = posted.filter(({ date }) => date === due);
    const own = invoices.filter(({ client_ids }) => !!contact && client_ids.includes(contact.id));
    return !invoices.length || own.some((invoice) => figuresOf(invoice, store).balance > 0 || (isSure && isOnItsWay(invoice, store)));
  };
  for (const due of dueDaysAfter(recurring, after, { store })) if (isOwed(due)) return due;
  return undefined;
}

/** The first one whose payment has not gone out yet when it is chosen today. What is chosen already goes on as it was promised. */
export function firstDueDay(recurring: RecurringRow, payerId: number, daysBefore: number, clock: Clock): string | undefined {
  const own = clock.store.by(autopayTable, 'recurring_id', recurring.id).find((autopay) => autopay.payerId === payerId);
  const isChosen = own?.is_enabled && own.days_before_due === daysBefore;
  const after = [addDays(todayOf(recurring.accountId, clock), daysBefore), own?.paid_until ?? '', isChosen ? own.done_until : ''];
  return nextOwedDay(recurring, payerId, after.sort().at(-1)!, clock);
}

/** The due day that covers the last invoice, which may come in between. Nobody promises more than a year where the lease goes on and on. */
export function lastEnd(lease: LeaseRow, recurring: RecurringRow, clock: Clock): string {
  const end = endOf(lease);
  if (!end) return nextDate(todayOf(lease.accountId, clock), null, RecurrenceFrequency.Frequency1year);
  const { period, posted_until, start_date } = recurring;
  const day = hasDueDay(period) ? recurring.day : null;
  const last = [...dueDaysAfter(recurring, '', clock)].at(-1) ?? end;
  return nextDateFrom(last, getAllowedFromDate(posted_until ?? start_date, day), day, period);
}
