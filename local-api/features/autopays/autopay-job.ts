import { NotificationGroupKey } from '@app/features/account-settings/api/notification-group-key';
import { toCents } from '@app/core/model/money';
import { addDays } from '@app/features/accounting/recurring/api/recurrence-dates';
import { ContactStatus } from '@app/features/contacts/contact/api/contact-status';
import { AutopayStopReason } from '@app/features/feed/api/autopay-stop-reason';
import { FeedType } from '@app/features/feed/api/feed-type';
import { LeaseStatusHelper } from '@app/features/leases/api/lease';
import { PaymentIntentStatus } from '@app/features/payments/api/payment-intent-status';
import { DateTime } from 'luxon';
import type { Call } from '../../core/call';
import { callAs } from '../../core/call-as';
import { Refusal } from '../../core/errors';
import { type Job, beforeLanding, job, seeds } from '../../core/feature';
import { jobTable } from '../../core/tables';
import { millisecondsOf } from '../../core/time';
import { isClosed, userTable } from '../../core/user';
import type { Work } from '../../core/work';
import { figuresOf } from '../accounting/figures';
import { type AutopayRow, autopayTable, recurringTable, transactionTable } from '../accounting/rows';
import { merchants } from '../accounts/merchants';
import { clients } from '../contacts/clients';
import { statusOf, todayOf } from '../leases/lease-status';
import { leases } from '../leases/leases';
import { postNext, upcomingDate } from '../leases/posting';
import { payWithSource } from '../payments/checkout-routes';
import { merchantFor, openCheckouts } from '../payments/checkouts';
import { customerSources } from '../payments/customer-sources';
import { properties } from '../properties/properties';
import { dueDaysAfter } from './autopay-dates';
import { tellFailed } from './autopay-news';
import { contactIn, owedOf } from './tenant-recurring';

const reasons: Partial<Record<AutopayStopReason, string>> = {
  [AutopayStopReason.Expired]: 'the last day that was chosen is over',
  [AutopayStopReason.LandlordKSPaymentsNotActive]: 'the landlord’s payment account is not active',
  [AutopayStopReason.LeaseEnded]: 'the lease has ended',
  [AutopayStopReason.RecurringAmountChanged]: 'the rent has changed',
  [AutopayStopReason.RecurringChanged]: 'the recurring invoice has changed',
  [AutopayStopReason.TenantBankAccountRemoved]: 'the card or bank account was removed',
  [AutopayStopReason.TenantConnectionRemovedByLandlord]: 'landlord and tenant are no longer connected',
};

/** Why it can't go on, if there is a reason. */
function stopReasonOf(autopay: AutopayRow, work: Work): AutopayStopReason | undefined {
  const { store } = work;
  const recurring = store.find(recurringTable, autopay.recurring_id);
  const lease = store.find(leases, recurring?.lease_id);
  if (!recurring || !lease || recurring.is_off || recurring.ended_on) return AutopayStopReason.RecurringChanged;
  if (LeaseStatusHelper.isEnded(statusOf(lease, work))) return AutopayStopReason.LeaseEnded;
  const contact = store.find(clients, contactIn(autopay.accountId, autopay.payerId, work));
  if (contact?.status !== ContactStatus.Accepted) return AutopayStopReason.TenantConnectionRemovedByLandlord;
  if (toCents(owedOf(recurring, autopay.payerId, work)) !== toCents(autopay.owed)) return AutopayStopReason.RecurringAmountChanged;
  if (!store.find(customerSources, autopay.source_id)) return AutopayStopReason.TenantBankAccountRemoved;
  const { currency } = store.find(properties, lease.property_id)!;
  if (!merchantFor(autopay.accountId, currency, store)) return AutopayStopReason.LandlordKSPaymentsNotActive;
  return autopay.end_date <= autopay.done_until ? AutopayStopReason.Expired : undefined;
}

/** Both sides hear it. */
function tellSides(work: Work, { accountId, payerId, recurring_id }: AutopayRow, subject: string, text: string): void {
  const { store } = work;
  const lease = store.find(leases, store.find(recurringTable, recurring_id)?.lease_id);
  const home = store.find(properties, lease?.property_id)?.name;
  for (const id of [payerId, accountId]) {
    const to = store.find(userTable, id)?.email;
    if (to) work.mail({ to, subject: home ? `${subject}: ${home}` : subject, text, about: NotificationGroupKey.PaymentsAutopayChanged });
  }
}

function stopWhereNeeded(work: Work, autopay: AutopayRow): boolean {
  const reason = autopay.is_enabled && stopReasonOf(autopay, work);
  if (!reason) return false;
  work.store.change(autopayTable, autopay.id, { is_enabled: false });
  const text = `The rent is no longer paid automatically, because ${reasons[reason]}. Please pay the next invoices by hand, or set it up anew.`;
  tellSides(work, autopay, 'Automatic payment has stopped', text);
  work.notify(autopay.payerId, FeedType.TenantAutopayStopped, { recurring_id: autopay.recurring_id, reason });
  return true;
}

/** Whatever it depends on may change anywhere. */
export const stoppedAutopays = beforeLanding((work) => {
  const tables = [customerSources, recurringTable, leases, clients, merchants];
  if (!tables.some(({ type }) => work.store.changes.get(type)?.size)) return;
  for (const autopay of work.store.all(autopayTable)) stopWhereNeeded(work, autopay);
});

/** Posts the invoice if that hasn't been done, and pays what is left of it. */
function pay(call: Call, autopay: AutopayRow, due: string): void {
  const { store } = call;
  for (;;) {
    const recurring = store.find(recurringTable, autopay.recurring_id)!;
    const date = upcomingDate(recurring, call);
    if (!date || date > due) break;
    postNext(call, recurring, date);
  }
  const contact = contactIn(autopay.accountId, autopay.payerId, call)!;
  const invoice = store
    .by(transactionTable, 'recurring_id', autopay.recurring_id)
    .find(({ date, client_ids }) => date === due && client_ids.includes(contact));
  if (!invoice || invoice.is_void) return;
  const { balance } = figuresOf(invoice, store);
  // What is on its way counts as paid.
  if (balance <= 0) return;
  const amount = Math.min(balance, autopay.amount);
  const [checkout] = openCheckouts(call, [{ transaction_id: invoice.id, amount }]);
  if (toCents(checkout!.items[0]!.amount) > toCents(amount)) {
    throw new Refusal(422, { message: 'The landlord takes the whole amount alone, which is more than was chosen.' });
  }
  const { status } = payWithSource(call, checkout!, autopay.source_id);
  if (status === PaymentIntentStatus.RequiresAction) throw new Refusal(422, { message: 'The bank asks the payer to confirm the payment.' });
}

function payDue(work: Work, { id, recurring_id, payerId }: AutopayRow): void {
  const recurring = work.store.find(recurringTable, recurring_id)!;
  const today = todayOf(recurring.accountId, work);
  const { done_until, days_before_due, end_date } = work.store.find(autopayTable, id)!;
  for (const due of dueDaysAfter(recurring, done_until, work)) {
    if (addDays(due, -days_before_due) > today || due > end_date) return;
    // First of all: whatever happens then, no day is paid twice.
    const autopay = work.store.change(autopayTable, id, { done_until: due });
    work.land();
    const call = callAs(work, { userId: payerId, host: '' });
    try {
      pay(call, autopay, due);
      call.land();
    } catch (error) {
      call.undo();
      if (!(error instanceof Refusal)) console.error('[local API] An automatic payment has failed:', error);
      const day = DateTime.fromISO(due).toFormat('MMMM d, yyyy');
      const why = error instanceof Refusal ? ` ${error.message}` : '';
      const text = `The rent that is due on ${day} was not paid automatically.${why} Please pay it by hand. The next one is tried again.`;
      tellSides(work, autopay, 'Automatic payment has failed', text);
      tellFailed(work, autopay);
      work.land();
    }
  }
}

/** Every hour, since each account has midnight at its own time. After a pause it catches up. */
export const autopayJob: Job<null> = job('automatic payments', (_payload, work) => {
  work.nextHour(autopayJob);
  work.land();
  for (const autopay of work.store.all(autopayTable)) {
    const isOver = [autopay.payerId, autopay.accountId].some((id) => isClosed(id, work.store));
    if (!autopay.is_enabled || isOver || stopWhereNeeded(work, autopay)) continue;
    payDue(work, autopay);
    stopWhereNeeded(work, work.store.find(autopayTable, autopay.id)!);
  }
});

export const autopayJobSeeds = seeds(jobTable, [7420, 7420], (seeded) => [
  { id: 7420, name: autopayJob.name, payload: null, due: millisecondsOf(seeded.time()) },
]);
