import { addDays, following, nextDate } from '@app/features/accounting/recurring/api/recurrence-dates';
import { RecurrenceFrequency } from '@app/core/model/recurrence-frequency';
import { figuresOf } from '../accounting/figures';
import { type RecurringRow, transactionTable } from '../accounting/rows';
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

/** The next one on which the payer will have to pay something: an invoice may be settled before. */
export function nextOwedDay(recurring: RecurringRow, payerId: number, after: string, { store }: Pick<Clock, 'store'>): string | undefined {
  const contact = contactIn({ store }, recurring.accountId, payerId);
  const posted = store.by(transactionTable, 'recurring_id', recurring.id);
  const isOwed = (due: string) => {
    const invoices = posted.filter(({ date }) => date === due);
    const own = invoices.filter(({ client_ids }) => !!contact && client_ids.includes(contact.id));
    return !invoices.length || own.some((invoice) => figuresOf(invoice, store).balance > 0);
  };
  for (const due of dueDaysAfter(recurring, after, { store })) if (isOwed(due)) return due;
  return undefined;
}

/** The first one whose payment has not gone out yet when it is chosen today. */
export const firstDueDay = (recurring: RecurringRow, payerId: number, daysBefore: number, clock: Clock): string | undefined =>
  nextOwedDay(recurring, payerId, addDays(todayOf(recurring.accountId, clock), daysBefore), clock);

/** Nobody promises more than a year where the lease goes on and on. */
export const lastEnd = (lease: LeaseRow, clock: Clock): string =>
  endOf(lease) ?? nextDate(todayOf(lease.accountId, clock), null, RecurrenceFrequency.Frequency1year);
