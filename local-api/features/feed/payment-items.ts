/*
 * Builds the feed items that tell an account of online payments, transfers and payouts. Both
 * exported lists start from the same search, which picks one stored payment with the account on
 * either side and turns it into shared details. These are then repeated under many feed types, so
 * sent, failed and cancelled news all speak of the same payment. The result is tuples of type,
 * details, title name and section, which the seeded feed turns into rows.
 */
import { FeedType } from '@app/features/feed/api/feed-type';
import type { SeededRows } from '../../core/seeded-rows';
import { sidesOf } from '../accounting/online-rules';
import { type PaymentRow, paymentTable, transactionTable } from '../accounting/rows';
import { aboutPayment } from '../payments/payment-news';
import type { SeededItem } from './seeded-feed';
import { accountName } from './texts';

/** A payment that the account has made or got. */
function paymentOf(store: SeededRows, accountId: number) {
  // An invoice can have several payers. With payers 4 and 7, account 7 gets itself as the payer,
  // while account 2 gets 4, the first. Each payment's transaction_id must lead to a stored
  // invoice.
  const sidesWith = ({ transaction_id }: PaymentRow) => {
    const invoice = store.find(transactionTable, transaction_id)!;
    const { payers, receiver } = sidesOf(invoice, store);
    const [payerId] = payers.includes(accountId) ? [accountId] : payers;
    return { currency: invoice.currency, payerId: payerId!, receiverId: receiver! };
  };
  // Either side can be absent in spite of the assertions above, so both ids are tested before the
  // account is looked for among them.
  const payment = store.all(paymentTable).find((each) => {
    const { payerId, receiverId } = sidesWith(each);
    return payerId && receiverId && [payerId, receiverId].includes(accountId);
  });
  if (!payment) return undefined;
  const sides = sidesWith(payment);
  // The name is that of the opposite side: if account 4 paid account 2, account 4 reads the name
  // of 2.
  const other = accountName(sides.payerId === accountId ? sides.receiverId : sides.payerId, store);
  // Each kind stands there once, whichever way the money went.
  return { ...aboutPayment(sides, [payment], { store }), sender_name: other, sender_full_name: other, recipient_full_name: other };
}

/** Of the account with the provider, which all roles have. */
export function accountItems(store: SeededRows, accountId: number): SeededItem[] {
  // Without a fitting payment this is undefined; the items stay in the list and get empty details
  // in seededFeed.
  const about = paymentOf(store, accountId);
  const section = 'accounting';
  return [
    [FeedType.PaymentAccountTransferFailedSender, about, undefined, section],
    [FeedType.PaymentAccountTransferCreatedSender, about, undefined, section],
    [FeedType.PaymentAccountTransferSucceededSender, about, undefined, section],
    [FeedType.PaymentAccountTransferCreatedRecipient, about, undefined, section],
    [FeedType.PaymentAccountTransferFailedRecipient, about, undefined, section],
    [FeedType.PaymentAccountPayoutPaid, about, undefined, section],
    [FeedType.PaymentAccountPayoutFailed, about, undefined, section],
    [FeedType.PaymentAccountRestrictedSoon, undefined, undefined, 'payments'],
    [FeedType.PaymentAccountVerified, undefined, undefined, 'payments'],
    [FeedType.NewFeedbackFromSupport],
    [FeedType.SystemFeed, { text: 'On Sunday from 2 to 3 a.m. the service pauses for an update.' }, 'A short pause on Sunday'],
    [
      FeedType.SponsoredFeed,
      { text: 'New curtains for a new home: 20% off until January.', url: 'https://curtains.test' },
      'A new look for your windows',
    ],
  ];
}

/** As payments are told to those who have more than the account itself. */
export function paymentItems(store: SeededRows, accountId: number): SeededItem[] {
  // Spreading undefined adds nothing, so without a payment the items still carry their type, with
  // no client_name.
  const about = paymentOf(store, accountId);
  const paid = { ...about, client_name: about?.sender_name, type: 'from' };
  const made = { ...about, client_name: about?.recipient_full_name, type: 'to' };
  const section = 'accounting';
  return [
    [FeedType.TransactionPaymentOnlineCreated, paid, undefined, section],
    [FeedType.TransactionPaymentOnlineCreatedGeneral, paid, undefined, section],
    [FeedType.TransactionPaymentOnlineFailed, paid, undefined, section],
    [FeedType.TransactionPaymentOnlineFailedGeneral, paid, undefined, section],
    [FeedType.TransactionPaymentOnlineCancelledPayee, paid, undefined, section],
    [FeedType.TransactionPaymentOnlineCancelledGeneral, paid, undefined, section],
    [FeedType.TransactionPaymentOnlineCancelledPayer, made, undefined, section],
  ];
}
