/*
 * Pins down how the payouts and the transfer of a dispute are summed up in one status. The cases
 * are tables of small made-up records, which carry just the fields that the helpers need.
 */
import { PaymentPayoutStatus as Payout } from '@app/features/payments/api/payment-payout-status';
import { PaymentStatus } from '@app/features/payments/api/payment-status';
import { type DisputePayout, DisputePayoutStatus as Outcome, TransferStatus } from './api/dispute';
import { PayoutStatusHelper, TransferStatusHelper } from './api/dispute-status';

/**
 * The reattempts are given as bare statuses and wrapped here, in the order they are passed.
 */
const reversal = (status: Payout, ...reattempts: PaymentStatus[]) => ({ status, reattempts: reattempts.map((each) => ({ status: each })) });
const payout = (payment_id: number, status: Payout, ...reversals: object[]) =>
  ({ payment_id, status, reversals }) as unknown as DisputePayout;

// The payment_id matters: a returned payout beside a paid one for payment 1 still counts as paid,
// while a lost reversal for payment 2 decides the outcome although payment 1 is fine.
it.each([
  ['none', [], Payout.Pending],
  ['a second one that was cancelled', [payout(1, Payout.Paid), payout(1, Payout.Canceled)], Payout.Paid],
  ['one of two that came back', [payout(1, Payout.Paid, reversal(Payout.Paid)), payout(1, Payout.Paid)], Payout.Paid],
  ['a card that is being charged', [payout(1, Payout.Paid, reversal(Payout.Failed, PaymentStatus.Pending))], Outcome.ReversalPending],
  ['a card that has paid', [payout(1, Payout.Paid, reversal(Payout.Failed, PaymentStatus.Success))], Outcome.Reversed],
  [
    'one that is lost',
    [payout(1, Payout.Paid), payout(2, Payout.Paid, reversal(Payout.Failed, PaymentStatus.Failed))],
    Outcome.ReversalFailed,
  ],
])('tells what the payouts of a dispute have come to: %s', (_what, payouts, status) => {
  expect(PayoutStatusHelper.getStatus(payouts)).toBe(status);
});

// With 30 of 100 done the transfer is partially refunded. A full reversal keeps the status it had,
// and 99.999 counts as full, so tiny rounding differences don't matter.
it.each([
  [
    [
      [30, true],
      [20, false],
    ],
    TransferStatus.PartiallyRefunded,
  ],
  [[[100, true]], TransferStatus.Paid],
  [[[99.999, true]], TransferStatus.Paid],
] as const)('tells a transfer of which a part was reversed: %j', (reversals, status) => {
  const made = reversals.map(([amount, is_done]) => ({ amount, is_done })) as never;
  expect(TransferStatusHelper.getTransferStatus({ amount: 100, reversals: made, status: TransferStatus.Paid })).toBe(status);
});
