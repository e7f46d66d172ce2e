import { difference, sum } from '@app/core/model/money';
import { type PayoutHistory, PaymentPayoutStatus } from '@app/features/payments/api/payment-payout-status';
import { goesWith, table } from '../../core/feature';
import type { Row, Rows } from '../../core/store';
import { refundedOnline } from '../accounting/figures';
import { paymentTable } from '../accounting/rows';
import { checkoutOf } from '../payments/checkout-rows';
import { customerSources } from '../payments/customer-sources';
import { type AccountBankRow, accountBanks, isBankVerified, mainBankOf, sourceOfBank } from './bank-rows';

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
  /** Since the payer's bank has taken it. */
  kept?: number;
  /** Through which entity it goes, and to which bank, once they are chosen. */
  gateway_account_id: string | null;
  bank_id: number | null;
}

export const payouts = table<PayoutRow>('payment_payout');

export const payoutOfPayment = goesWith(paymentTable, payouts, 'payment_id');

/** The last one: what was paid out early, and has bounced, was taken back. */
export const payoutOf = (paymentId: number | null, store: Rows): PayoutRow | undefined => store.by(payouts, 'payment_id', paymentId).at(-1);

const { Failed, InTransit, New, Paid, Pending } = PaymentPayoutStatus;

/** It has not left for a bank yet, or has come back from there. */
export const isHeld = ({ amount, status }: PayoutRow): boolean => amount > 0 && [New, Pending, Failed].includes(status);

/** It stays here until another one can have it. */
export const isWithoutBank = ({ status }: PayoutRow): boolean => [Pending, Failed].includes(status);

/** Of a payment, without its fee, what was returned of it and what is kept back. */
export function payableOf({ payment_id, fee, kept = 0 }: PayoutRow, store: Rows): number {
  const payment = store.find(paymentTable, payment_id)!;
  return difference(payment.amount, sum([fee, kept, refundedOnline(payment, store)]));
}

/** Nobody has it yet: it is still to be sent, or on its way there or back. */
export const isUnderWay = (payout: PayoutRow, store: Rows): boolean =>
  payout.status === InTransit || (isHeld(payout) && payableOf(payout, store) > 0);

type AtBank = Pick<PayoutRow, 'gateway_account_id' | 'bank_id' | 'source'>;

/** What stays known of a bank, also when it is deleted. */
export function toBank(bank: AccountBankRow, store: Rows): AtBank {
  const { details, last4 } = sourceOfBank(bank, store);
  return { gateway_account_id: bank.gateway_account_id, bank_id: bank.id, source: { ...details, last4 } };
}

/** It has left for a bank, and can only be taken back from there. */
export const isPaidOut = ({ amount, status }: PayoutRow): boolean => amount > 0 && [InTransit, Paid].includes(status);

/** From where it can be taken back: the bank that had it or, once that is deleted, the main one of the same entity. */
export function debitedFor(payout: PayoutRow, store: Rows): AtBank | undefined {
  const { bank_id, gateway_account_id, payment_id, source } = payout;
  const had = { bank_id, gateway_account_id, source };
  if (!gateway_account_id) {
    // Moved between own banks.
    const to = checkoutOf(store.find(paymentTable, payment_id)?.online?.token, store)?.destination_id;
    return to && !store.find(customerSources, to) ? undefined : had;
  }
  if (store.find(accountBanks, bank_id)) return had;
  const main = mainBankOf(gateway_account_id, store);
  return main && isBankVerified(main, store) ? toBank(main, store) : undefined;
}
