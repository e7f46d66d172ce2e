import { type PayoutHistory, PaymentPayoutStatus } from '@app/features/payments/api/payment-payout-status';
import { goesWith, table } from '../../core/feature';
import type { Row, Rows } from '../../core/store';
import { paymentTable } from '../accounting/rows';
import { type AccountBankRow, sourceOfBank } from './bank-rows';

/** The money of one payment, on its way to a bank; or of one refund, on its way back. */
export interface PayoutRow extends Row, PayoutHistory {
  /** Whose money it is. */
  accountId: number;
  payment_id: number;
  currency: string;
  /** What the receiver bears of the payment's fee. */
  fee: number;
  /** By which the books say so. */
  fee_payment_id?: number;
  /** Through which entity it goes, and to which bank, once they are chosen. */
  gateway_account_id: string | null;
  bank_id: number | null;
}

export const payouts = table<PayoutRow>('payment_payout');

export const payoutOfPayment = goesWith(paymentTable, payouts, 'payment_id');

/** The last one: what was paid out early, and has bounced, was taken back. */
export const payoutOf = (paymentId: number | null, store: Rows): PayoutRow | undefined => store.by(payouts, 'payment_id', paymentId).at(-1);

const { Failed, InTransit, New, Pending } = PaymentPayoutStatus;

/** It has not left for a bank yet, or has come back from there. */
export const isHeld = ({ amount, status }: PayoutRow): boolean => amount > 0 && [New, Pending, Failed].includes(status);

/** Either way. */
export const isUnderWay = (payout: PayoutRow): boolean => isHeld(payout) || payout.status === InTransit;

/** What stays known of a bank, also when it is deleted. */
export function toBank(bank: AccountBankRow, store: Rows): Pick<PayoutRow, 'gateway_account_id' | 'bank_id' | 'source'> {
  const { details, last4 } = sourceOfBank(bank, store);
  return { gateway_account_id: bank.gateway_account_id, bank_id: bank.id, source: { ...details, last4 } };
}
