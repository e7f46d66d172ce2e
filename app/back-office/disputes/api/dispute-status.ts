/*
 * Condenses the attempts, payouts, reversals and transfers of a dispute into single statuses, and
 * decides whether a retry or a transfer reversal is refused. Payouts are grouped by payment; a
 * payout with a reversal counts by the state of that reversal, each group is reduced to one
 * status, and the groups then to the final one. All of it is computed from the arguments alone.
 */
import { sum, toCents } from '@app/core/model/money';
import { PaymentPayoutStatus } from '@app/features/payments/api/payment-payout-status';
import { PaymentStatus } from '@app/features/payments/api/payment-status';
import {
  type ChargedPayment,
  type DisputePayout,
  DisputePayoutStatus,
  type DisputeTransfer,
  type PayoutReversal,
  ReversalBalanceStatus,
  TransferStatus,
} from './dispute';

type Reattempts = readonly Pick<ChargedPayment, 'status'>[];
type Combined = DisputePayoutStatus | PaymentPayoutStatus;

const has = (payments: Reattempts, wanted: PaymentStatus) => payments.some(({ status }) => status === wanted);

/** One of several attempts is enough. */
export function combinedPayment(payments: Reattempts): PaymentStatus | undefined {
  if (!payments.length) return undefined;
  // The order is the precedence: [Failed, Pending] gives Pending, [Pending, Success] gives
  // Success, and anything without these two gives Failed.
  return [PaymentStatus.Success, PaymentStatus.Pending].find((status) => has(payments, status)) ?? PaymentStatus.Failed;
}

export const isCollected = (payments: Reattempts): boolean => has(payments, PaymentStatus.Success) || has(payments, PaymentStatus.Pending);

/** What the payouts of a disputed payment have come to. */
export class PayoutStatusHelper {
  static getStatus(payouts: readonly DisputePayout[]): Combined {
    if (!payouts.length) return PaymentPayoutStatus.Pending;
    // Sorted as numbers, since the last group can decide the result: the default sort would put 10
    // before 9.
    const ids = [...new Set(payouts.map(({ payment_id }) => payment_id))].sort((one, other) => one - other);
    const groups = ids.map((id) => groupStatus(payouts.filter(({ payment_id }) => payment_id === id)));
    return groups.every((status) => status === PaymentPayoutStatus.Paid) ? PaymentPayoutStatus.Paid : reversedStatus(groups);
  }

  static getStatusFromReversal({ reattempts, status }: Pick<PayoutReversal, 'reattempts' | 'status'>): DisputePayoutStatus {
    const { Canceled, Failed, Paid } = PaymentPayoutStatus;
    if (status === Paid) return DisputePayoutStatus.Reversed;
    if (status === Canceled) return DisputePayoutStatus.ReversalFailed;
    // A canceled reversal is final, while a failed one still depends on its reattempts: one
    // pending keeps it pending, even beside a success.
    if (status !== Failed || has(reattempts, PaymentStatus.Pending)) return DisputePayoutStatus.ReversalPending;
    return has(reattempts, PaymentStatus.Success) ? DisputePayoutStatus.Reversed : DisputePayoutStatus.ReversalFailed;
  }

  /**
   * True means no retry: only a Failed reversal without a successful or pending reattempt gives
   * false.
   */
  static isErrorRetry({ reattempts, status }: Pick<PayoutReversal, 'reattempts' | 'status'>): boolean {
    return status !== PaymentPayoutStatus.Failed || isCollected(reattempts);
  }

  /** Once the money is back, it is taken from the landlord's account too: once. */
  static isErrorReverseTransfer(transfers: readonly DisputeTransfer[], reversal: PayoutReversal): boolean {
    // A transfer reversal for this item exists already, done or not, so a second one is refused.
    if (transfers.some(({ reversals }) => reversals.some(({ item_id }) => item_id === Number(reversal.id)))) return true;
    const { balance_status, reattempts, status } = reversal;
    // Paid alone is not enough; the balance must be available too. A successful reattempt does
    // instead of both.
    const isBack = status === PaymentPayoutStatus.Paid && balance_status === ReversalBalanceStatus.Available;
    return !isBack && !has(reattempts, PaymentStatus.Success);
  }
}

function groupStatus(payouts: readonly DisputePayout[]): Combined {
  const statuses = payouts.map(({ reversals, status }) => (reversals[0] ? PayoutStatusHelper.getStatusFromReversal(reversals[0]) : status));
  // A lone payout, or one followed by a canceled second, speaks for the group: [Paid, Canceled]
  // gives Paid.
  return statuses.length === 1 || statuses[1] === PaymentPayoutStatus.Canceled ? statuses[0]! : reversedStatus(statuses);
}

function reversedStatus(statuses: readonly Combined[]): Combined {
  const { ReversalFailed, ReversalPending, Reversed } = DisputePayoutStatus;
  // One failure outweighs any pending, and either outweighs the rest. Otherwise all must be
  // Reversed, or the last status stands: [Reversed, Paid] gives Paid.
  const found = [ReversalFailed, ReversalPending].find((status) => statuses.includes(status));
  return found ?? (statuses.every((status) => status === Reversed) ? Reversed : statuses.at(-1)!);
}

export class TransferStatusHelper {
  static getStatus(transfers: readonly DisputeTransfer[]): TransferStatus | undefined {
    // The last transfer in the given order counts; without one the result is undefined.
    const last = transfers.at(-1);
    return last && TransferStatusHelper.getTransferStatus(last);
  }

  static getTransferStatus({ amount, reversals, status }: Pick<DisputeTransfer, 'amount' | 'reversals' | 'status'>): TransferStatus {
    const returned = toCents(sum(reversals.filter(({ is_done }) => is_done).map((reversal) => reversal.amount)));
    // Compared in cents, so that fractions cannot spoil the comparison. With an amount of 100 and
    // done reversals of 30 and 20, 50 is back and the result is PartiallyRefunded; with nothing or
    // all of it back, the transfer's own status stands.
    return returned > 0 && returned < toCents(amount) ? TransferStatus.PartiallyRefunded : status;
  }
}
