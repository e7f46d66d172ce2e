import { DisputeResolutionStatus, DisputeStatus, ReversalBalanceStatus, TransferStatus } from '@app/back-office/disputes/api/dispute';
import { difference, sum } from '@app/core/model/money';
import { TransactionAccount, TransactionAccountSection } from '@app/features/accounting/transaction/api/transaction-account';
import { TransactionCategory } from '@app/features/accounting/transaction/api/transaction-terms';
import { PaymentPayoutStatus } from '@app/features/payments/api/payment-payout-status';
import { PaymentSourceType } from '@app/features/payments/api/payment-source-type';
import { PaymentStatus } from '@app/features/payments/api/payment-status';
import type { Call } from '../../core/call';
import { notFound } from '../../core/errors';
import { job, routes } from '../../core/feature';
import { MINUTES_PER_DAY } from '../../core/time';
import { leftOf } from '../accounting/figures';
import { isHolding } from '../accounting/held';
import { type PaymentRow, paymentTable, plainPayment, transactionTable } from '../accounting/rows';
import { type PayoutRow, debitedFor, payableOf, payoutOf, payouts } from '../merchant-accounts/payout-rows';
import { debit } from '../merchant-accounts/payouts';
import { providerBook } from '../payment-provider/provider-book.part';
import { checkoutOf, checkouts, paidWith } from '../payments/checkout-rows';
import { DISPUTE_FEE, type DisputeRow, disputableOf, disputes, payoutReversals, returnedOnline } from './disputes';
import { bill } from './dispute-money';
import { disputedText, invoicesText, tellDispute } from './dispute-news';

const { Canceled, Failed, InTransit, New, Paid, Pending } = PaymentPayoutStatus;

/** Not with the landlord: it has not left yet, or a bank has sent it back. */
const HELD: readonly PaymentPayoutStatus[] = [New, Pending, Failed];

/** The bank gives it back a day later, and a day after that it can be used. */
export const reversalJob = job('let a reversed payout come back', (id: number, work) => {
  const reversal = work.store.find(payoutReversals, id);
  if (reversal?.status === InTransit) {
    work.store.change(payoutReversals, id, { status: Paid });
    work.later(reversalJob, MINUTES_PER_DAY, id);
  } else if (reversal?.status === Paid) work.store.change(payoutReversals, id, { balance_status: ReversalBalanceStatus.Available });
});

/**
 * What was still held is a deposit that went back. All else that the landlord no longer has is an expense, whether it had paid a rent or
 * was given back by hand before, and counts as little as a void invoice that it has paid.
 */
function bookLoss(call: Call, { accountId, amount, currency, payment_id }: PayoutRow): Pick<PaymentRow, 'amount' | 'id'> {
  const { store } = call;
  const payment = store.find(paymentTable, payment_id)!;
  const invoice = store.find(transactionTable, payment.transaction_id)!;
  if (invoice.accountId !== accountId) return { id: payment.id, amount };
  const held = isHolding(invoice) ? Math.min(amount, leftOf(payment, store)) : 0;
  const details = disputedText(invoice);
  const returned = {
    account_id: invoice.account_id,
    section: TransactionAccountSection.ReturnDeposit,
    category: TransactionCategory.Refund,
  };
  const losses = [
    { amount: difference(amount, held), account_id: TransactionAccount.ExpenseOther },
    { amount: held, ...returned },
  ].filter((loss) => loss.amount > 0);
  const { bank_account_id, method, method_details, online } = payment;
  const [booked] = losses.map((loss) => {
    const { date, id: transaction_id } = bill(
      call,
      { accountId, currency, details, is_disputed: true, is_void: invoice.is_void, ...loss },
      invoice,
    );
    return store.add(paymentTable, {
      ...plainPayment,
      accountId,
      amount: loss.amount,
      bank_account_id,
      method,
      method_details,
      transaction_id,
      client_id: null,
      date,
      online: { gateway: online!.gateway, status: PaymentStatus.Success },
    });
  });
  return { id: booked!.id, amount };
}

/** Somebody has told their bank that they never paid this. */
function open(call: Call): void {
  const { token } = call.asked.params;
  const checkout = checkoutOf(token, call.store);
  const paid = paidWith(token, call.store).filter((payment) => disputableOf(payment, call.store));
  if (!checkout || !paid.length || call.store.by(disputes, 'gateway_dispute_id', `dp_${token}`).length) throw notFound();
  const sent = paid
    .flatMap((payment) => {
      const payout = payoutOf(payment.id, call.store);
      return payout ? { ...payout, amount: difference(payableOf(payout, call.store), returnedOnline(payment, call.store)) } : [];
    })
    // Refunds may have left less than the fee.
    .filter(({ amount }) => amount > 0);
  const invoices = paid.map((payment) => call.store.find(transactionTable, payment.transaction_id)!);
  const about = invoicesText(invoices.map(({ id }) => id));
  const { currency, payerId, receiverId } = checkout;
  // What was refunded before is no matter any more.
  const amount = sum(paid.map((payment) => disputableOf(payment, call.store)));
  const common = { amount, currency, created_at: call.now };
  const dispute: DisputeRow = call.store.add(disputes, {
    ...common,
    user_id: receiverId,
    payer_id: payerId,
    assignee_id: null,
    ticket_id: null,
    is_partial: amount < sum(paidWith(token, call.store).map((payment) => payment.amount)),
    is_system: false,
    payment_status: paid[0]?.online?.status ?? PaymentStatus.Success,
    charges: [],
    fee_id: bill(
      call,
      {
        accountId: receiverId,
        amount: DISPUTE_FEE,
        currency: 'USD',
        account_id: TransactionAccount.ExpenseDisputeFee,
        details: `Fee for a disputed payment, ${about}`,
      },
      invoices[0],
    ).id,
    gateway_dispute_id: `dp_${token}`,
    status: DisputeStatus.NeedsResponse,
    resolution_status: DisputeResolutionStatus.New,
    description: `Invoice #${paid[0]?.transaction_id}`,
    transfers: [
      { ...common, id: 1, status: TransferStatus.Paid, stripe_transfer_id: `tr_${token}`, account: 'Main account', reversals: [] },
    ],
    payouts: sent.map(({ amount: part, created_at, id, payment_id, source, status }) => ({
      id,
      amount: part,
      currency,
      created_at,
      payment_id,
      source,
      message: null,
      gateway_payout_id: `po_${id}`,
      status: HELD.includes(status) ? Canceled : status,
    })),
  });
  const isHeld = ({ status }: PayoutRow) => HELD.includes(status);
  // The landlord has deleted all banks from which it could come. Staff charge him.
  const isGone = (payout: PayoutRow) => !isHeld(payout) && !debitedFor(payout, call.store);
  const takenBack = sent.filter((payout) => !isHeld(payout) && !isGone(payout));
  tellDispute(call, dispute, invoices, { kept: sent.filter(isHeld), takenBack, gone: sent.filter(isGone) });
  for (const payout of sent) {
    const loss = isGone(payout) ? undefined : bookLoss(call, payout);
    if (isHeld(payout)) {
      const rest = payableOf(call.store.change(payouts, payout.id, { kept: payout.amount }), call.store);
      if (!rest) call.store.change(payouts, payout.id, { status: Canceled });
    } else {
      if (loss) debit(call, payout, loss);
      const { id } = call.store.add(payoutReversals, {
        amount: payout.amount,
        currency,
        created_at: call.now,
        dispute_id: dispute.id,
        payout_id: payout.id,
        user_id: receiverId,
        status: loss ? InTransit : Failed,
        balance_status: ReversalBalanceStatus.Pending,
        message: loss ? null : 'The landlord has no bank account from which it could be taken back.',
        reattempts: [],
        ticket_id: null,
        gateway_reversal_id: loss ? `por_${payout.id}` : null,
      });
      if (loss) call.later(reversalJob, MINUTES_PER_DAY, id);
    }
  }
}

export const disputeBook = providerBook('Card payments that can be disputed', ({ store }) =>
  store
    .all(checkouts)
    .filter(
      ({ payment }) => payment?.type === PaymentSourceType.Card && paidWith(payment.token, store).some((paid) => disputableOf(paid, store)),
    )
    .filter(({ payment }) => !store.by(disputes, 'gateway_dispute_id', `dp_${payment!.token}`).length)
    .map(({ payment }) => ({
      title: payment!.token,
      text: 'Paid by card.',
      buttons: [{ label: 'Dispute', path: `/dev/payments/disputes/${payment!.token}`, body: {} }],
    })),
);

/** With the ids by which staff look for them. */
export const openDisputesBook = providerBook('Disputes', ({ store }) =>
  store.all(disputes).map(({ charges, gateway_dispute_id, id, payouts: sent, status, transfers }) => ({
    title: `${gateway_dispute_id}: ${status.replace(/_/g, ' ')}`,
    text: [
      ...transfers.map(({ stripe_transfer_id }) => stripe_transfer_id),
      ...sent.map(({ gateway_payout_id }) => gateway_payout_id),
      ...store.by(payoutReversals, 'dispute_id', id).map(({ gateway_reversal_id }) => gateway_reversal_id),
      ...charges.map(({ token }) => token),
    ]
      .filter(Boolean)
      .join(', '),
  })),
);

export const disputedPaymentRoutes = routes((api) => {
  api.post('/dev/payments/disputes/:token', { open: true }, open);
});
