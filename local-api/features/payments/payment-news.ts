/*
 * Turns changes of online payments into notices for the payer and the receiver. `paymentSteps`
 * groups the changed payment rows by checkout token, and `tell` picks the notices by the new
 * status, with the details that `aboutPayment` gathers from the invoices. Management fees take a
 * way of their own through `tell`, and so does a payment cancelled by staff. All notices go out
 * through `work.notify`, under the section 'accounting'.
 */
import { UserRoleHelper } from '@app/core/user/user-role';
import { NotificationGroupKey } from '@app/features/account-settings/api/notification-group-key';
import { FeedType } from '@app/features/feed/api/feed-type';
import { PaymentSourceType } from '@app/features/payments/api/payment-source-type';
import { PaymentStatus } from '@app/features/payments/api/payment-status';
import { TicketRoute } from '@app/features/support/api/ticket-route';
import { sum } from '@app/core/model/money';
import type { Rows } from '../../core/store';
import type { Work } from '../../core/work';
import { type User, isStaff, userTable } from '../../core/user';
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
  // A checkout for three invoices leaves three payment rows with one token. Grouped by it, they
  // lead to one round of notices instead of three.
  const steps = new Map<string, PaymentRow[]>();
  for (const { now, before } of changesOf(work, paymentTable)) {
    const { is_refund, online } = now;
    // Skips refunds, payments without a token, and changes that leave the status as it was. A new
    // row has no `before`, so its first status counts as a change.
    if (is_refund || !online?.token || online.status === before?.online?.status) continue;
    steps.set(online.token, [...(steps.get(online.token) ?? []), now]);
  }
  for (const [token, payments] of steps) {
    const checkout = checkoutOf(token, work.store);
    // The step is new when the first payment had no row before this work.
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
  // Invoices that are not found drop out here, while the sum below still covers all the payments.
  const invoices = payments.flatMap(({ transaction_id }) => store.find(transactionTable, transaction_id) ?? []);
  const [first] = invoices;
  const payer = accountName(payerId, store);
  const paid = sum(payments.map((each) => each.amount));
  const amount = moneyText(paid, currency);
  // With invoices of homes 7 and 8 this is false, the name stays undefined, and `tell` then files
  // the notice under no property.
  const isOfOneHome = invoices.every(({ property_id }) => property_id === first?.property_id);
  // A single invoice is described by its own text, but with the sum paid: 40 paid on an invoice of
  // 100 reads as 40. For several invoices the amount alone has to do.
  return {
    amount,
    description: first && invoices.length === 1 ? invoiceText({ ...first, amount: paid }, { store }) : asMarkup(amount),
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
  // Owners have returned above, so they get the same type for card and bank payments. Service pros
  // get the payout notice even for a card.
  if (!isCard || UserRoleHelper.isProfessionalRole(role)) return FeedType.PaymentAccountPayoutPaid;
  return isOfOneHome ? FeedType.TransactionPaymentOnlineCreated : FeedType.TransactionPaymentOnlineCreatedGeneral;
}

/**
 * An actor without a user row does not count as staff.
 */
function isByStaff({ actor, store }: Work): boolean {
  const user = store.find(userTable, actor);
  return !!user && isStaff(user);
}

/** It has looked like a fraud: neither side could explain it to the other. */
function tellStopped(work: Work, { payerId, receiverId }: Sides, about: ReturnType<typeof aboutPayment>, property_id: number | null): void {
  const { amount, property_name, recipient_full_name, sender_name } = about;
  const home = property_name ? ` for ${property_name}` : '';
  const text = `We have stopped the online payment of ${amount} from ${sender_name} to ${recipient_full_name}${home}. No money was taken. Please ask our support team for the reason.`;
  // Both sides read the same text, but `client_name` is the other side for each of them.
  for (const accountId of [payerId, receiverId]) {
    const client_name = accountId === payerId ? recipient_full_name : sender_name;
    const details = { text: asMarkup(text), url: TicketRoute.Scenario, client_name, property_name };
    work.notify({ accountId, section: 'accounting', property_id }, FeedType.SystemFeed, details, {
      name: 'Online payment stopped',
      about: NotificationGroupKey.PaymentsFailed,
    });
  }
}

const REFUSED = 'The bank has refused it. The amount is open again.';
const PAY_ANEW = `${REFUSED} You can pay it in another way.`;

function tell(work: Work, checkout: CheckoutRow, payments: readonly PaymentRow[], isNew: boolean): void {
  const { store } = work;
  const { payerId, payment, receiverId } = checkout;
  const details = aboutPayment(checkout, payments, work);
  const first = store.find(transactionTable, details.transaction_id);
  // Without an invoice there is nothing to refer to, so nobody is told.
  if (!first) return;
  // The name is there only if all invoices are for one home. Otherwise the property of the first
  // would wrongly stand for the rest.
  const property_id = details.property_name ? first.property_id : null;
  // What is passed as `about` wins over the common details, as it is spread last.
  const to = (accountId: number, type: FeedType, about = {}, more?: string) =>
    work.notify({ accountId, section: 'accounting', property_id }, type, { ...details, ...about }, more ? { more } : {});
  // The first payment speaks for the whole checkout. It exists because a group starts with a row,
  // and its `online` because only rows with a token get into a group.
  const { status } = payments[0]!.online!;

  // Of management fees: money moves between own banks.
  if (isManagementFee(first)) {
    const bank = store.find(customerSources, checkout.destination_id);
    const banks = { source: `•••• ${payment!.last4}`, destination: bank ? `•••• ${bank.last4}` : '' };
    // The transfer is told once, when it is new, whatever its status. After that only a failure is
    // worth a notice, and the early return keeps the usual notices for payer and receiver from
    // following.
    if (isNew) to(payerId, FeedType.TransactionPaymentTransferred, banks);
    if (status === Failed) to(payerId, FeedType.PaymentAccountTransferFailedSender, {}, PAY_ANEW);
    return;
  }
  if (status === Pending) {
    to(payerId, FeedType.PaymentAccountTransferCreatedSender);
    to(receiverId, FeedType.PaymentAccountTransferCreatedRecipient);
  } else if (status === Success) {
    const isCard = payment!.type === PaymentSourceType.Card;
    // With a card, paying is all there is to it.
    if (!isCard) to(payerId, FeedType.PaymentAccountTransferSucceededSender);
    to(receiverId, arrivalOf(store.find(userTable, receiverId)!, isCard, !!property_id));
  } else if (status === Failed) {
    // Only the payer is advised to pay in another way; the receiver just learns that the amount is
    // open again.
    to(payerId, FeedType.PaymentAccountTransferFailedSender, {}, PAY_ANEW);
    to(receiverId, FeedType.PaymentAccountTransferFailedRecipient, {}, REFUSED);
  } else if (status === Cancelled && isByStaff(work)) {
    // This has to come before the plain cancellation, or a payment stopped by staff would be told
    // as if one of the two sides had called it off.
    tellStopped(work, checkout, details, property_id);
  } else if (status === Cancelled) {
    to(payerId, FeedType.TransactionPaymentOnlineCancelledPayer, { type: 'to', client_name: details.recipient_full_name });
    // The general type is for payments that belong to no single home.
    const cancelled = property_id ? FeedType.TransactionPaymentOnlineCancelledPayee : FeedType.TransactionPaymentOnlineCancelledGeneral;
    const isOwner = UserRoleHelper.isOwnerRole(store.find(userTable, receiverId)!.role);
    // An owner gets the type for a failed transfer in place of either cancellation type.
    to(receiverId, isOwner ? FeedType.PaymentAccountTransferFailedRecipient : cancelled, {
      type: 'from',
      client_name: details.sender_name,
    });
  }
}
