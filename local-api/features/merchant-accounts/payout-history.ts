/*
 * Tells the owner of the money how the payout of a payment stands, as an attribute of payments and
 * as a filter on its status. The row alone is not enough: a reversal in a dispute and refunds made
 * before the money left change what is told.
 */
import { type PayoutHistory, PaymentPayoutStatus } from '@app/features/payments/api/payment-payout-status';
import type { Call } from '../../core/call';
import { extend } from '../../core/feature';
import { payments } from '../accounting/payments';
import type { PaymentRow } from '../accounting/rows';
import { isDisputed, payoutReversals } from '../disputes/disputes';
import { isHeld, payableOf, payoutOf } from './payout-rows';

/** Payers learn nothing of the bank to which their money goes. */
export function historyOf(payment: PaymentRow, { me, store }: Call): PayoutHistory | null {
  const payout = payoutOf(payment.id, store);
  // This also covers a payment without any payout.
  if (payout?.accountId !== me.accountId) return null;
  const { created_at, status, amount, source } = payout;
  const told = { created_at, status, amount, source };
  const reversals = isDisputed(payment, store) ? store.by(payoutReversals, 'payout_id', payout.id) : [];
  // A failed reversal moved no money, so it is passed over.
  const reversal = reversals.find((each) => each.status !== PaymentPayoutStatus.Failed);
  if (reversal) return { ...told, created_at: reversal.created_at, status: reversal.status, amount: -reversal.amount };
  if (!isHeld(payout)) return told;
  // Of 100 with 40 refunded and no fee, 60 is told.
  const coming = payableOf(payout, store);
  // All of it may have gone back to the payer.
  return coming > 0 ? { ...told, amount: coming } : { ...told, status: PaymentPayoutStatus.Canceled };
}

export const payoutHistory = extend(payments, {
  attributes: { payout_history: historyOf },
  filters: {
    // One status or a list may be asked for; a payment without a history matches the empty one.
    payout_history_status: (payment, asked, call) => [asked].flat().includes(historyOf(payment, call)?.status ?? ''),
  },
});
