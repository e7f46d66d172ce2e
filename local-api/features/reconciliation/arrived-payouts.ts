/*
 * Once a payout is paid, writes it on the statement of the bank and links the payments behind it
 * to that bank account. `arrivedPayouts` picks the payouts that have just turned to paid and gives
 * each to `arrive`. That finds the statement with `methodFor` and the payments with `paidWith`.
 */
import { toCents } from '@app/core/model/money';
import { ONLINE_METHODS } from '@app/features/accounting/transaction/api/payment-method';
import { PaymentPayoutStatus } from '@app/features/payments/api/payment-payout-status';
import { beforeLanding } from '../../core/feature';
import type { Rows } from '../../core/store';
import type { Work } from '../../core/work';
import { refundsOf } from '../accounting/figures';
import { type PaymentRow, paymentTable } from '../accounting/rows';
import { accountBanks, sourceOfBank } from '../merchant-accounts/bank-rows';
import { type PayoutRow, payoutOf, payouts } from '../merchant-accounts/payout-rows';
import { writeLine } from '../payment-provider/provider-statements';
import { checkoutOf } from '../payments/checkout-rows';
import { customerSources } from '../payments/customer-sources';
import { bankRowOf } from './banks';

/** Between own banks money needs no account of a legal entity. */
function methodFor({ bank_id, payment_id }: PayoutRow, store: Rows): string | undefined {
  const bank = store.find(accountBanks, bank_id);
  if (bank) return sourceOfBank(bank, store).method;
  // Without a bank of the account, the way leads from the payment's token to its checkout and on
  // to the destination. A gap on the way gives undefined, and `arrive` then writes nothing.
  const transfer = checkoutOf(store.find(paymentTable, payment_id)?.online?.token, store);
  return store.find(customerSources, transfer?.destination_id)?.method;
}

/** The payment, its fee, and what went back before the rest was paid out. */
function paidWith({ payment_id, fee_payment_id }: PayoutRow, store: Rows): PaymentRow[] {
  const payment = store.find(paymentTable, payment_id)!;
  // Refunds that were not made online, or that have a payout of their own, are not part of this
  // one.
  const isTakenOff = ({ id, method }: PaymentRow): boolean => ONLINE_METHODS.includes(method!) && !payoutOf(id, store);
  // A missing fee becomes an empty list, which `flat` drops.
  return [payment, store.find(paymentTable, fee_payment_id) ?? [], refundsOf(payment, store).filter(isTakenOff)].flat();
}

function arrive(work: Work, payout: PayoutRow): void {
  const { store } = work;
  const method = methodFor(payout, store);
  if (!method) return;
  const { amount, currency, bank_id, accountId, payment_id } = payout;
  const isRefund = store.find(paymentTable, payment_id)?.is_refund;
  // The sign decides first: an amount of -50 for payment 7 reads "Refund of payment 7" if that is
  // a refund, otherwise "Return of payment 7".
  const description = `${amount > 0 ? 'Payout' : isRefund ? 'Refund' : 'Return'} of payment ${payment_id}`;
  writeLine(work, method, { amount: toCents(amount), currency, description });
  const bank = store.find(accountBanks, bank_id);
  // The line is written by now, so a transfer without a bank of the account still stands on the
  // statement, but links no payments.
  if (!bank) return;
  const row = bankRowOf(work, bank);
  for (const payment of paidWith(payout, store)) {
    // Payments of other accounts are passed over, and reconciled ones keep the bank they were
    // reconciled with.
    if (payment.accountId === accountId && !payment.is_reconciled) store.change(paymentTable, payment.id, { bank_account_id: row.id });
  }
}

/** What the provider has paid out stands on the statement of the bank, and its payments know where it is. */
export const arrivedPayouts = beforeLanding((work) => {
  for (const payout of work.changed(payouts)) {
    // A removed payout can be among the changed ones, so it is looked up again.
    const isThere = payout.status === PaymentPayoutStatus.Paid && work.store.find(payouts, payout.id);
    // Compared with the status before, so that a later change to a paid payout writes no second
    // line. One that is new and already paid counts as arrived.
    if (isThere && work.former(payouts, payout.id)?.status !== PaymentPayoutStatus.Paid) arrive(work, payout);
  }
});
