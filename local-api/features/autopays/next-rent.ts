import { toCents } from '@app/core/model/money';
import { RecurrenceFrequency } from '@app/core/model/recurrence-frequency';
import { following, nextDate } from '@app/features/accounting/recurring/api/recurrence-dates';
import { TransactionStatus } from '@app/features/accounting/transaction/api/transaction-status';
import { getAllowedDates } from '@app/features/rentals/api/autopay';
import { todayOf } from '../../core/user';
import type { Work } from '../../core/work';
import { figuresOf } from '../accounting/figures';
import { type AutopayRow, type RecurringRow, type TransactionRow, transactionTable } from '../accounting/rows';
import { contactIn } from '../contacts/connected';
import { dueIn, markOf } from '../leases/asked-invoices';
import { endOf } from '../leases/lease-status';
import { type LeaseRow, leases } from '../leases/leases';
import { nextInvoiceOf } from '../leases/posting';
import { changedRent } from '../leases/rent-changes';
import { owedOf } from '../leases/tenants';

type Books = Pick<Work, 'store'>;

/** All due days after a date, also of invoices that are posted already. */
export function* dueDaysAfter(recurring: RecurringRow, after: string, { store }: Books): Generator<string, void> {
  const lease = store.find(leases, recurring.lease_id);
  if (!lease) return;
  const posted = store.by(transactionTable, 'recurring_id', recurring.id).filter((invoice) => !markOf(invoice));
  yield* [...new Set(posted.map(({ date }) => date))].filter((date) => date > after).sort();
  if (recurring.is_off || recurring.ended_on) return;
  for (let next = nextInvoiceOf(recurring); ; next = following(next, recurring)) {
    const date = dueIn(lease, next, recurring);
    if (!date) return;
    if (date > after) yield date;
  }
}

/** The payer's own invoice of a due day, once it is posted. */
export function invoiceOn(due: string, { id, accountId }: RecurringRow, payerId: number, books: Books): TransactionRow | undefined {
  const contact = contactIn(books, accountId, payerId);
  const posted = books.store.by(transactionTable, 'recurring_id', id);
  return posted.find(({ date, client_ids }) => date === due && !!contact && client_ids.includes(contact.id));
}

/** Paid by a bank, which may still refuse it. */
export const isOnItsWay = (invoice: TransactionRow, { store }: Books): boolean =>
  figuresOf(invoice, store).status === TransactionStatus.Pending;

const isPaid = (invoice: TransactionRow, { store }: Books): boolean => figuresOf(invoice, store).balance <= 0;

/** The next one for which the payer has to pay something: an invoice may be paid ahead. */
export function nextOwedDay(recurring: RecurringRow, payerId: number, after: string, books: Books, isDone = isPaid): string | undefined {
  const posted = books.store.by(transactionTable, 'recurring_id', recurring.id);
  for (const due of dueDaysAfter(recurring, after, books)) {
    const invoice = invoiceOn(due, recurring, payerId, books);
    // What was posted for others alone is none of the payer's.
    if (invoice ? !isDone(invoice, books) : !posted.some(({ date }) => date === due)) return due;
  }
  return undefined;
}

/** The next one that an automatic payment has to see to: also what a bank may still refuse. */
export const nextUnsureDay = ({ done_until, payerId }: AutopayRow, recurring: RecurringRow, books: Books): string | undefined =>
  nextOwedDay(recurring, payerId, done_until, books, (invoice) => isPaid(invoice, books) && !isOnItsWay(invoice, books));

/** What the lease asks of the payer for a due day. */
export const agreedOn = (due: string, recurring: RecurringRow, payerId: number, books: Books): number =>
  owedOf(changedRent(books.store.find(leases, recurring.lease_id)!, recurring, due), payerId, books);

/** That much pays all of it: its invoice may have come before the rent changed. */
export const wholeOn = (due: string, recurring: RecurringRow, payerId: number, books: Books): number =>
  Math.max(agreedOn(due, recurring, payerId, books), invoiceOn(due, recurring, payerId, books)?.amount ?? 0);

/**
 * Neither the lease nor the invoice asks for what was agreed to. The invoice may have come before the rent changed, and where it alone was
 * corrected, the rent is as before.
 */
export function isOtherRent({ owed, payerId }: AutopayRow, due: string, recurring: RecurringRow, books: Books): boolean {
  const asked = [agreedOn(due, recurring, payerId, books), invoiceOn(due, recurring, payerId, books)?.amount];
  return !asked.some((amount) => toCents(amount) === toCents(owed));
}

/**
 * Until the last rent, or the due day behind it where it comes between two. Nobody promises more than a year where the lease goes on and
 * on.
 */
export function lastEnd(lease: LeaseRow, recurring: RecurringRow, work: Work): string {
  const yearAfter = (date: string) => nextDate(date, null, RecurrenceFrequency.Frequency1year);
  const end = endOf(lease);
  if (!end) return yearAfter(todayOf(lease.accountId, work));
  const last = [...dueDaysAfter(recurring, '', work)].at(-1) ?? end;
  return getAllowedDates({ ...recurring, last_date: recurring.posted_until }, yearAfter(last)).find((date) => date >= last) ?? last;
}
