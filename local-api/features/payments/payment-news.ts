import { UserRoleHelper } from '@app/core/user/user-role';
import { FeedType } from '@app/features/feed/api/feed-type';
import { PaymentSourceType } from '@app/features/payments/api/payment-source-type';
import { PaymentStatus } from '@app/features/payments/api/payment-status';
import { sum } from '@app/core/model/money';
import type { Rows } from '../../core/store';
import type { Work } from '../../core/work';
import { type User, userTable } from '../../core/user';
import { invoiceText } from '../accounting/invoice-news';
import { isManagementFee } from '../accounting/online-rules';
import { type PaymentRow, paymentTable, transactionTable } from '../accounting/rows';
import { changesOf } from '../feed/changes';
import { feedNews } from '../feed/feed-news.part';
import { accountName, asMarkup, moneyText } from '../feed/texts';
import { customerSources } from './customer-sources';
import { properties } from '../properties/properties';
import { type CheckoutRow, checkoutOf } from './checkout-rows';

const { Cancelled, Failed, Pending, Success } = PaymentStatus;

/** One for each step of a payment, however many invoices it is for. */
export const paymentSteps = feedNews((work) => {
  const steps = new Map<string, PaymentRow[]>();
  for (const { now, before } of changesOf(work, paymentTable)) {
    const { is_refund, online } = now;
    if (is_refund || !online?.token || online.status === before?.online?.status) continue;
    steps.set(online.token, [...(steps.get(online.token) ?? []), now]);
  }
  for (const [token, payments] of steps) {
    const checkout = checkoutOf(token, work.store);
    if (checkout) tell(work, checkout, payments, !work.former(paymentTable, payments[0]!.id));
  }
});

type Sides = Pick<CheckoutRow, 'currency' | 'payerId' | 'receiverId'>;

/** What was paid, by whom and to whom. */
export function aboutPayment(
  { currency, payerId, receiverId }: Sides,
  payments: readonly PaymentRow[],
  { store }: { readonly store: Rows },
) {
  const invoices = payments.flatMap(({ transaction_id }) => store.find(transactionTable, transaction_id) ?? []);
  const [first] = invoices;
  const payer = accountName(payerId, store);
  const amount = moneyText(sum(payments.map((each) => each.amount)), currency);
  const isOfOneHome = invoices.every(({ property_id }) => property_id === first?.property_id);
  return {
    amount,
    description: first && invoices.length === 1 ? invoiceText(first, { store }) : asMarkup(amount),
    sender_name: payer,
    sender_full_name: payer,
    recipient_full_name: accountName(receiverId, store),
    property_name: isOfOneHome ? store.find(properties, first?.property_id)?.name : undefined,
    transaction_id: first?.id,
    transactions: invoices.map(({ id }) => id),
  };
}

/** Owners get distributions, and service pros know money by the account to which it comes. */
function arrivalOf({ role }: User, isCard: boolean, isOfOneHome: boolean): FeedType {
  if (UserRoleHelper.isOwnerRole(role)) return FeedType.TransactionPaymentOnlineCreated;
  if (!isCard || UserRoleHelper.isProfessionalRole(role)) return FeedType.PaymentAccountPayoutPaid;
  return isOfOneHome ? FeedType.TransactionPaymentOnlineCreated : FeedType.TransactionPaymentOnlineCreatedGeneral;
}

function tell(work: Work, checkout: CheckoutRow, payments: readonly PaymentRow[], isNew: boolean): void {
  const { store } = work;
  const { payerId, payment, receiverId } = checkout;
  const details = aboutPayment(checkout, payments, work);
  const first = store.find(transactionTable, details.transaction_id);
  if (!first) return;
  const property_id = details.property_name ? first.property_id : null;
  const to = (accountId: number, type: FeedType, more = {}) =>
    work.notify({ accountId, section: 'accounting', property_id }, type, { ...details, ...more });

  // Of management fees: money moves between own banks.
  if (isManagementFee(first)) {
    const bank = store.find(customerSources, checkout.destination_id);
    const banks = { source: `•••• ${payment!.last4}`, destination: bank ? `•••• ${bank.last4}` : '' };
    if (isNew) to(payerId, FeedType.TransactionPaymentTransferred, banks);
    return;
  }
  const { status } = payments[0]!.online!;
  if (status === Pending) {
    to(payerId, FeedType.PaymentAccountTransferCreatedSender);
    to(receiverId, FeedType.PaymentAccountTransferCreatedRecipient);
  } else if (status === Success) {
    const isCard = payment!.type === PaymentSourceType.Card;
    // With a card, paying is all there is to it.
    if (!isCard) to(payerId, FeedType.PaymentAccountTransferSucceededSender);
    to(receiverId, arrivalOf(store.find(userTable, receiverId)!, isCard, !!property_id));
  } else if (status === Failed) {
    to(payerId, FeedType.PaymentAccountTransferFailedSender);
    to(receiverId, FeedType.PaymentAccountTransferFailedRecipient);
  } else if (status === Cancelled) {
    to(payerId, FeedType.TransactionPaymentOnlineCancelledPayer, { type: 'to', client_name: details.recipient_full_name });
    const cancelled = property_id ? FeedType.TransactionPaymentOnlineCancelledPayee : FeedType.TransactionPaymentOnlineCancelledGeneral;
    to(receiverId, cancelled, { type: 'from', client_name: details.sender_name });
  }
}
