import { toCents } from '@app/core/model/money';
import { addDays } from '@app/features/accounting/recurring/api/recurrence-dates';
import { ContactStatus } from '@app/features/contacts/contact/api/contact-status';
import { AutopayStopReason } from '@app/features/feed/api/autopay-stop-reason';
import { LeaseStatusHelper } from '@app/features/leases/api/lease';
import { PaymentIntentStatus } from '@app/features/payments/api/payment-intent-status';
import type { Call } from '../../core/call';
import { callAs } from '../../core/call-as';
import { Refusal, isDiskFull } from '../../core/errors';
import { beforeLanding, repeatedJob } from '../../core/feature';
import { hasRested, isClosed, todayOf } from '../../core/user';
import type { Work } from '../../core/work';
import { type AutopayRow, type TransactionRow, autopayTable, recurringTable } from '../accounting/rows';
import { merchants } from '../accounts/merchants';
import { clients } from '../contacts/clients';
import { contactIn } from '../contacts/connected';
import { statusOf } from '../leases/lease-status';
import { leaseRoommates, leases } from '../leases/leases';
import { postNext, upcomingDate } from '../leases/posting';
import { payWithSource } from '../payments/checkout-routes';
import { merchantsFor, openCheckouts } from '../payments/checkouts';
import { customerSources } from '../payments/customer-sources';
import { properties } from '../properties/properties';
import { missingOf, sendReceipt, tellFailed, tellStopped } from './autopay-news';
import { dueDaysAfter, invoiceOn, isOnItsWay, isOtherRent, nextUnsureDay } from './next-rent';
import { hasLeft } from './tenant-recurring';

/** Why it can't go on, if there is a reason. */
function stopReasonOf(autopay: AutopayRow, work: Work): AutopayStopReason | undefined {
  const { store } = work;
  const recurring = store.find(recurringTable, autopay.recurring_id);
  const lease = store.find(leases, recurring?.lease_id);
  if (!recurring || !lease || recurring.is_off || recurring.ended_on) return AutopayStopReason.RecurringChanged;
  const due = nextUnsureDay(autopay, recurring, work);
  // Its last rents may still be due: those for which a renewal doesn't ask, and what a bank may refuse.
  if (LeaseStatusHelper.isEnded(statusOf(lease, work)) && !(due && due <= autopay.end_date)) return AutopayStopReason.LeaseEnded;
  const contact = contactIn(work, autopay.accountId, autopay.payerId);
  if (contact?.status !== ContactStatus.Accepted) return AutopayStopReason.TenantConnectionRemovedByLandlord;
  if (hasLeft(autopay, work)) return AutopayStopReason.RecurringChanged;
  if (autopay.end_date <= autopay.done_until) return AutopayStopReason.Expired;
  if (due && isOtherRent(autopay, due, recurring, work)) return AutopayStopReason.RecurringAmountChanged;
  if (!store.find(customerSources, autopay.source_id)) return AutopayStopReason.TenantBankAccountRemoved;
  const { currency } = store.find(properties, lease.property_id)!;
  // Where staff have switched payments off, the next one fails, and those after it may not.
  return merchantsFor(autopay.accountId, currency, store).length ? undefined : AutopayStopReason.LandlordKSPaymentsNotActive;
}

function stopWhereNeeded(work: Work, autopay: AutopayRow): boolean {
  const reason = autopay.is_enabled && stopReasonOf(autopay, work);
  if (!reason) return false;
  work.store.change(autopayTable, autopay.id, { is_enabled: false });
  tellStopped(work, autopay, reason);
  return true;
}

/** Whatever it depends on may change anywhere. */
export const stoppedAutopays = beforeLanding((work) => {
  const tables = [customerSources, recurringTable, leases, leaseRoommates, clients, merchants];
  if (!tables.some(({ type }) => work.store.changes.get(type)?.size)) return;
  for (const autopay of work.store.all(autopayTable)) stopWhereNeeded(work, autopay);
});

/** Of the due day: it is posted now if that hasn't been done. */
function postedInvoice(call: Call, autopay: AutopayRow, due: string): TransactionRow | undefined {
  const { store } = call;
  for (;;) {
    const recurring = store.find(recurringTable, autopay.recurring_id)!;
    const date = upcomingDate(recurring, call);
    if (!date || date > due) return invoiceOn(due, recurring, autopay.payerId, call);
    postNext(call, recurring, date);
  }
}

/** Pays what is left of it. */
function pay(call: Call, autopay: AutopayRow, due: string): void {
  const invoice = postedInvoice(call, autopay, due);
  const amount = invoice && missingOf(invoice, autopay, call.store);
  if (!amount) return;
  const day = addDays(due, -autopay.days_before_due);
  if ([autopay.payerId, autopay.accountId].some((id) => hasRested(id, day, call.store))) {
    throw new Refusal(422, { message: 'Online payments between you and your landlord rested on that day.' });
  }
  const [checkout] = openCheckouts(call, [{ transaction_id: invoice.id, amount }]);
  if (toCents(checkout!.items[0]!.amount) > toCents(amount)) {
    throw new Refusal(422, { message: 'The landlord takes the whole amount alone, which is more than was chosen.' });
  }
  const payment = payWithSource(call, checkout!, autopay.source_id);
  if (payment.status === PaymentIntentStatus.RequiresAction) {
    throw new Refusal(422, { message: 'The bank asks you to confirm the payment.' });
  }
  if (payment.status === PaymentIntentStatus.Succeeded) sendReceipt(call, autopay, invoice, payment);
}

function payOn(work: Work, { id, payerId }: AutopayRow, due: string): void {
  const call = callAs(work, { userId: payerId, host: '' });
  // Lands with the payment, or with the news of its failure: no day is paid twice, and none is passed over in silence.
  const finish = (): AutopayRow => call.store.change(autopayTable, id, { done_until: due, paid_until: due });
  try {
    pay(call, finish(), due);
    call.land();
  } catch (error) {
    if (isDiskFull(error)) throw error;
    call.undo();
    const autopay = finish();
    if (!(error instanceof Refusal)) console.error('[local API] An automatic payment has failed:', error);
    // It is there all the same, to be paid by hand.
    const invoice = postedInvoice(call, autopay, due);
    if (invoice) tellFailed(call, autopay, invoice, error instanceof Refusal ? error.message : '');
    call.land();
  }
}

/** After a pause several are due at once, and each payment may be the last. */
function payDue(work: Work, id: number): void {
  for (;;) {
    const autopay = work.store.find(autopayTable, id)!;
    if (!autopay.is_enabled || stopWhereNeeded(work, autopay)) return;
    const { accountId, days_before_due, done_until, end_date, payerId, recurring_id } = autopay;
    const recurring = work.store.find(recurringTable, recurring_id)!;
    const [due] = dueDaysAfter(recurring, done_until, work);
    if (!due || due > end_date || addDays(due, -days_before_due) > todayOf(accountId, work)) return;
    // Somebody else has paid it, or the same one by hand. Should the bank refuse that, it is paid after all.
    const invoice = invoiceOn(due, recurring, payerId, work);
    if (invoice && isOnItsWay(invoice, work)) return;
    payOn(work, autopay, due);
  }
}

/** Every hour, since each account has midnight at its own time. After a pause it catches up. */
export const autopayJob = repeatedJob('automatic payments', 'hourly', (work) => {
  work.each(work.store.all(autopayTable), ({ id, payerId, accountId }) => {
    if (![payerId, accountId].some((user) => isClosed(user, work.store))) payDue(work, id);
  });
});
