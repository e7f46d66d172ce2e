import { sum } from '@app/core/model/money';
import { NotificationGroupKey } from '@app/features/account-settings/api/notification-group-key';
import { addDays } from '@app/features/accounting/recurring/api/recurrence-dates';
import { TransactionRoute } from '@app/features/accounting/transaction/api/transaction-route';
import { AutopayStopReason } from '@app/features/feed/api/autopay-stop-reason';
import { FeedType } from '@app/features/feed/api/feed-type';
import { BlockedPaymentMethodHelper } from '@app/features/payments/api/blocked-payment-method.helper';
import { isCardExpired } from '@app/features/payments/api/credit-card';
import { isSourceVerified } from '@app/features/payments/api/customer-source';
import { calculateFee, feeOf } from '@app/features/payments/api/payment-fee';
import { isEnoughOnline } from '@app/features/payments/api/online-minimum';
import { PaymentSourceType } from '@app/features/payments/api/payment-source-type';
import { RentalAutopayRoute } from '@app/features/rentals/api/rental-route';
import type { Call } from '../../core/call';
import type { Rows } from '../../core/store';
import { isWithdrawn } from '../../core/user';
import type { Audience, Work } from '../../core/work';
import { figuresOf } from '../accounting/figures';
import { invoiceText } from '../accounting/invoice-news';
import { type AutopayRow, type RecurringRow, type TransactionRow, autopayTable, paymentTable, recurringTable } from '../accounting/rows';
import { contactIn } from '../contacts/connected';
import { dailyNews } from '../feed/daily-news.part';
import { mailNews } from '../feed/feed';
import { homeFor, tenantFor } from '../feed/hidden-names';
import { feedNews } from '../feed/feed-news.part';
import { accountName, dayText, moneyText } from '../feed/texts';
import { type LeaseRow, leases, successorOf } from '../leases/leases';
import { tenantsOf } from '../leases/tenants';
import type { ProviderPayment } from '../payment-provider/provider-payments';
import { blockedOf } from '../payments/blocked-payments';
import { merchantFor, openMerchantFor } from '../payments/checkouts';
import { customerSources, isCard } from '../payments/customer-sources';
import { homeOf, properties } from '../properties/properties';
import { invoiceOn, nextOwedDay } from './next-rent';
import { hasLeft } from './tenant-recurring';

const ofLandlord = ({ accountId, property_id }: { accountId: number; property_id: number | null }): Audience => ({
  accountId,
  section: 'accounting',
  property_id,
});

/** What is on its way counts as paid. */
export function missingOf(invoice: TransactionRow, autopay: AutopayRow, store: Rows): number {
  const { balance } = figuresOf(invoice, store);
  return invoice.is_void || balance <= 0 ? 0 : Math.min(balance, autopay.amount);
}

const aboutPaid = (invoice: TransactionRow, amount: number, { store }: Work) => ({
  amount: moneyText(amount, invoice.currency),
  property_name: store.find(properties, invoice.property_id)?.name,
  transaction_id: invoice.id,
  transactions: [invoice.id],
});

/** The payer reads it as a transfer that has failed, the landlord as a payment that doesn't come. `why` is for the payer. */
export function tellFailed(work: Work, autopay: AutopayRow, invoice: TransactionRow, why: string): void {
  const { store } = work;
  const { accountId, payerId } = autopay;
  const missing = missingOf(invoice, autopay, store);
  const about = aboutPaid(invoice, missing, work);
  const rentFor = (readerId: number) => `the automatic payment of the rent that is due on ${dayText(invoice.date, readerId, store)}`;
  const recipient_full_name = accountName(accountId, store);
  work.notify(
    payerId,
    FeedType.PaymentAccountTransferFailedSender,
    { ...about, recipient_full_name },
    {
      more: `It was ${rentFor(payerId)}.${why && ` ${why}`} Please pay it by hand. The next one is tried again.`,
    },
  );
  const client_name = accountName(payerId, store);
  const description = invoiceText({ ...invoice, amount: missing }, work);
  const details = { ...about, description, type: 'from', client_name };
  work.notify(ofLandlord(invoice), FeedType.TransactionPaymentOnlineFailed, details, {
    more: `It was ${rentFor(accountId)}.${isWithdrawn(payerId, store) ? '' : ` ${client_name} was asked to pay it by hand.`}`,
  });
}

/** With a card, nothing else would say that it has gone out. */
export function sendReceipt(
  work: Work,
  { accountId, payerId, source_id }: AutopayRow,
  invoice: TransactionRow,
  taken: ProviderPayment,
): void {
  const { store } = work;
  const paid = store.by(paymentTable, 'transaction_id', invoice.id).find(({ online }) => online?.token === taken.token)!;
  const details = { ...aboutPaid(invoice, paid.amount, work), recipient_full_name: accountName(accountId, store) };
  const total = moneyText(taken.amount / 100, invoice.currency);
  work.notify(payerId, FeedType.PaymentAccountTransferSucceededSender, details, {
    more: `It was the automatic payment of the rent that is due on ${dayText(invoice.date, payerId, store)}. With the fee, ${total} were taken from your card •••• ${store.find(customerSources, source_id)!.last4}.`,
  });
}

/** As it was, if it is being deleted. */
function leaseOf({ recurring_id }: AutopayRow, work: Work): { lease: LeaseRow; isThere: boolean } | undefined {
  const leaseId = (work.store.find(recurringTable, recurring_id) ?? work.former(recurringTable, recurring_id))?.lease_id;
  const lease = work.store.find(leases, leaseId);
  const former = lease ?? work.former(leases, leaseId ?? 0);
  return former && { lease: former, isThere: !!lease };
}

const reasons: Partial<Record<AutopayStopReason, string>> = {
  [AutopayStopReason.Expired]: 'the last day that was chosen is over',
  [AutopayStopReason.LandlordKSPaymentsNotActive]: 'your payment account is not active',
  [AutopayStopReason.LeaseDeleted]: 'the lease was deleted',
  [AutopayStopReason.LeaseEnded]: 'the lease has ended',
  [AutopayStopReason.RecurringAmountChanged]: 'the rent has changed',
  [AutopayStopReason.RecurringChanged]: 'the recurring invoice has changed',
  [AutopayStopReason.TenantBankAccountRemoved]: 'the card or bank account was removed',
  [AutopayStopReason.TenantConnectionRemovedByLandlord]: 'you are no longer connected',
};

/** Of the lease that follows, if the payer stands on it. */
function renewedRent({ accountId, payerId }: AutopayRow, lease: LeaseRow, work: Work): RecurringRow | undefined {
  const renewal = successorOf(lease, work.store);
  const isOn = !!renewal && tenantsOf(renewal, work.store).includes(contactIn(work, accountId, payerId)?.id ?? 0);
  return isOn ? work.store.by(recurringTable, 'lease_id', renewal.id).find(({ is_rent, is_off }) => is_rent && !is_off) : undefined;
}

/** What either side has to do now, if rent is still to come. */
export function tellStopped(work: Work, autopay: AutopayRow, reason: AutopayStopReason): void {
  const { store } = work;
  const { done_until, payerId, recurring_id } = autopay;
  const { lease } = leaseOf(autopay, work) ?? {};
  if (!lease) return;
  const home = homeOf(lease, store);
  const recurring = store.find(recurringTable, recurring_id);
  const isGone = hasLeft(autopay, work);
  const isOver = reason === AutopayStopReason.LeaseEnded || !recurring || !nextOwedDay(recurring, payerId, done_until, work);
  const owed = (isOver && renewedRent(autopay, lease, work)) || recurring;
  const isOwed = !!owed && !isGone && !!nextOwedDay(owed, payerId, done_until, work);
  const isCutOff = reason === AutopayStopReason.TenantConnectionRemovedByLandlord;
  const details = { reason, property_name: home, ...(isOwed && !isCutOff && { recurring_id: owed.id }) };
  const next = isOwed ? `Please pay the next invoices by hand${isCutOff ? '' : ', or set it up anew'}.` : undefined;
  const more = isGone ? `Lease #${lease.name} goes on without you, and you pay nothing more of its rent automatically.` : next;
  // Where the lease was deleted, the e-mail about that says it.
  const told = reason === AutopayStopReason.LeaseDeleted ? { about: null } : {};
  work.notify(payerId, FeedType.TenantAutopayStopped, details, { more, isNews: true, ...told });
  mailNews(work, ofLandlord(lease), NotificationGroupKey.PaymentsFailed, (reader) => ({
    subject: `${tenantFor(reader, accountName(payerId, store))} no longer pays the rent automatically: ${homeFor(reader, home)}`,
    text: `The automatic payment has ended, because ${isGone ? `lease #${lease.name} goes on without the tenant` : reasons[reason]}.${isOwed ? ' The tenant was asked to pay the next invoices by hand.' : ''}`,
    link: TransactionRoute.List,
  }));
}

/** It goes with its rent, and nothing else would say so. */
export const deletedAutopays = feedNews((work) => {
  for (const autopay of work.changed(autopayTable)) {
    if (!autopay.is_enabled || work.store.find(autopayTable, autopay.id)) continue;
    tellStopped(work, autopay, leaseOf(autopay, work)?.isThere ? AutopayStopReason.RecurringChanged : AutopayStopReason.LeaseDeleted);
  }
});

/** With the fee that the payer bears. */
function aboutAutopay({ accountId, amount: usual, recurring_id, source_id }: AutopayRow, { store }: Pick<Call, 'store'>, amount = usual) {
  const lease = store.find(leases, store.find(recurringTable, recurring_id)?.lease_id)!;
  const { currency } = store.find(properties, lease.property_id)!;
  const source = store.find(customerSources, source_id);
  const fees = merchantFor(accountId, currency, store)?.fees;
  const fee = source && fees ? feeOf(calculateFee(amount, fees), source.type, isCard(source) ? source.details.funding : undefined) : 0;
  const from = source ? ` from •••• ${source.last4}` : '';
  return {
    home: homeOf(lease, store),
    paid: `${moneyText(sum([amount, fee]), currency)}${from}${fee ? `, with a fee of ${moneyText(fee, currency)}` : ''}`,
    link: RentalAutopayRoute.Form(recurring_id),
  };
}

/** To whoever has just turned it on or off, or changed it. */
export function confirmAutopay(call: Call, autopay: AutopayRow): void {
  const { home, link, paid } = aboutAutopay(autopay, call);
  const { days_before_due: days, end_date, is_enabled } = autopay;
  const when = days ? `${days} ${days === 1 ? 'day' : 'days'} before it is due` : 'on the day on which it is due';
  call.mail({
    about: NotificationGroupKey.PaymentsAutopayChanged,
    to: call.me.email,
    subject: `Your rent is ${is_enabled ? 'paid automatically' : 'no longer paid automatically'}: ${home}`,
    text: is_enabled
      ? `${paid}, ${when}, until ${dayText(end_date, call.me.id, call.store)}.`
      : 'You have turned it off. Please pay the next invoices by hand.',
    link,
  });
}

/** What will go wrong tomorrow can still be helped today. */
export const autopaysOfTomorrow = dailyNews((call) => {
  const { me, store, today } = call;
  for (const autopay of store.by(autopayTable, 'payerId', me.id)) {
    const recurring = store.find(recurringTable, autopay.recurring_id);
    const source = store.find(customerSources, autopay.source_id);
    if (!autopay.is_enabled || !recurring || !source) continue;
    const due = nextOwedDay(recurring, me.id, autopay.done_until, call);
    const tomorrow = addDays(today, 1);
    if (!due || due > autopay.end_date || addDays(due, -autopay.days_before_due) !== tomorrow) continue;
    // Of what is posted, a part may be paid.
    const invoice = invoiceOn(due, recurring, me.id, call);
    const amount = invoice ? missingOf(invoice, autopay, store) : autopay.amount;
    // Its failure says so: nobody can pay that little online.
    if (!isEnoughOnline(amount)) continue;
    const isUnverified = source.type === PaymentSourceType.BankAccount && !isSourceVerified(source.setup.status);
    const isExpired = isCard(source) && isCardExpired(source.details, tomorrow);
    const blocked = blockedOf(me.id, autopay.accountId, store);
    const { currency } = store.find(properties, store.find(leases, recurring.lease_id)!.property_id)!;
    const isTaken = !!openMerchantFor(me.id, autopay.accountId, currency, store);
    const isBlocked = BlockedPaymentMethodHelper.isBlockedStripeConnectPaymentOption(blocked, source.type);
    if (!isTaken || isUnverified || isExpired || isBlocked) {
      const property_name = aboutAutopay(autopay, call).home;
      const more = isExpired ? `Your card •••• ${source.last4} has expired by then. Please choose another one.` : undefined;
      call.notify(me.id, FeedType.TenantAutopayNotInitiated, { recurring_id: recurring.id, property_name }, { more });
    } else {
      const { home, link, paid } = aboutAutopay(autopay, call, amount);
      const text = `${paid}, to ${accountName(autopay.accountId, store)}.`;
      mailNews(call, me.id, NotificationGroupKey.PaymentsAutopayInitiated, { subject: `Your rent is paid tomorrow: ${home}`, text, link });
    }
  }
});
