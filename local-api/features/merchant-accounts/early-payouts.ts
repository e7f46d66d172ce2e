/*
 * Reacts to changed payments before a piece of work lands, and keeps their payouts in step. A
 * pending bank payment to a receiver with faster payments gets its payout begun at once; once such
 * a payment has failed, that payout is canceled or answered by a second row with the negative
 * amount. That row is a debit of the bank, a charge to the landlord's card, or a failure recorded
 * as a reversal too.
 */
import { ReversalBalanceStatus } from '@app/back-office/disputes/api/dispute';
import { PaymentMethod } from '@app/features/accounting/transaction/api/payment-method';
import { PaymentPayoutStatus } from '@app/features/payments/api/payment-payout-status';
import { PaymentStatus } from '@app/features/payments/api/payment-status';
import { beforeLanding } from '../../core/feature';
import type { Work } from '../../core/work';
import { hasFailed } from '../accounting/figures';
import { type PaymentRow, paymentTable, transactionTable } from '../accounting/rows';
import { isFaster } from '../accounts/merchants';
import { bouncedText, tellCharge } from '../disputes/dispute-news';
import { payoutReversals } from '../disputes/disputes';
import { aboutLandlord, charge } from '../payment-provider/charge';
import { minutesUntil } from '../payment-provider/provider-payments';
import { checkoutOf } from '../payments/checkout-rows';
import { primaryCardOf } from '../payments/customer-sources';
import { accountBanks } from './bank-rows';
import { type PayoutRow, payoutOf, payouts } from './payout-rows';
import { REFUSING, arrivalJob, begin } from './payouts';

const { Canceled, Failed, InTransit, Paid } = PaymentPayoutStatus;

/** Whoever has faster payments gets bank payments before they have arrived, and gives back what bounces. */
export const earlyPayouts = beforeLanding((work) => {
  for (const payment of work.changed(paymentTable)) {
    // This is the last payout row of the payment. Once a row with a negative amount follows, the
    // check of the amount below keeps a later change of the same failed payment from taking the
    // money back twice.
    const payout = payoutOf(payment.id, work.store);
    if (!payout && isEarly(work, payment)) begin(work, payment);
    if (payout && payout.amount > 0 && hasFailed(payment)) takeBack(work, payout);
  }
});

function isEarly({ store }: Work, { method, online }: PaymentRow): boolean {
  if (method !== PaymentMethod.PaymentsACH || online?.status !== PaymentStatus.Pending) return false;
  const checkout = checkoutOf(online.token, store);
  // Between own banks nothing is paid out.
  if (!checkout || checkout.destination_id) return false;
  return isFaster(checkout.receiverId, store);
}

/** From the bank that had it, else from the landlord's card. What neither gives, staff read among the failed reversals. */
function takeBack(work: Work, payout: PayoutRow): void {
  const { store } = work;
  // Nothing has reached a bank yet, so canceling the row is enough and no debit is made.
  if (![InTransit, Paid].includes(payout.status)) {
    store.change(payouts, payout.id, { status: Canceled });
    return;
  }
  const { id: _, ...same } = payout;
  const debit = { ...same, amount: -payout.amount, created_at: work.now };
  // The bank must still be on file and must not be the one that refuses; otherwise the card is
  // tried.
  if (store.find(accountBanks, payout.bank_id) && payout.source?.last4 !== REFUSING) {
    work.later(arrivalJob, minutesUntil(work.time, 1), store.add(payouts, { ...debit, status: InTransit }).id);
    return;
  }
  const { accountId: user_id, amount, currency } = payout;
  const card = primaryCardOf(user_id, store);
  // Without a card nothing is charged, and the fixed text becomes the refusal. With one, an empty
  // status_info means that the charge went through.
  const charged = card && charge(work, card, amount, currency);
  const refusal = charged ? charged.status_info : 'The landlord has neither a bank account nor a card for it.';
  // The row is added in either case: a payout of 100 is followed by one of -100, Paid or Failed,
  // tied to no bank.
  const { id: payout_id } = store.add(payouts, { ...debit, bank_id: null, source: null, status: refusal ? Failed : Paid });
  if (!refusal) {
    const invoice = store.find(transactionTable, store.find(paymentTable, payout.payment_id)?.transaction_id);
    tellCharge(work, card!, { accountId: user_id, amount, currency, invoice, status: charged!.status, what: bouncedText(invoice) });
    return;
  }
  store.add(payoutReversals, {
    user_id,
    amount,
    currency,
    payout_id,
    created_at: work.now,
    dispute_id: null,
    ticket_id: null,
    gateway_reversal_id: null,
    status: Failed,
    balance_status: ReversalBalanceStatus.Pending,
    message: aboutLandlord(refusal),
    reattempts: [],
  });
}
