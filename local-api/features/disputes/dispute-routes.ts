import { DisputeResolutionStatus, DisputeStatus, ReversalBalanceStatus, TransferStatus } from '@app/back-office/disputes/api/dispute';
import { disputeResolutionEStatus } from '@app/back-office/disputes/api/dispute-labels';
import { PayoutStatusHelper, isCollected } from '@app/back-office/disputes/api/dispute-status';
import { SupportPermission } from '@app/back-office/shell/api/staff-permissions';
import { EntityKind } from '@app/core/model/entity-kind';
import { sum, toCents } from '@app/core/model/money';
import { TransactionAccount, TransactionAccountSection } from '@app/features/accounting/transaction/api/transaction-account';
import { TransactionCategory } from '@app/features/accounting/transaction/api/transaction-terms';
import { TimelineAction } from '@app/features/calendar/timeline/api/timeline';
import { PaymentSourceAddonType } from '@app/features/payments/api/customer-source';
import { PaymentGateway } from '@app/features/payments/api/payment-gateway';
import { PaymentIntentStatus } from '@app/features/payments/api/payment-intent-status';
import { PaymentPayoutStatus } from '@app/features/payments/api/payment-payout-status';
import { PaymentSourceType } from '@app/features/payments/api/payment-source-type';
import { PaymentStatus } from '@app/features/payments/api/payment-status';
import type { Call } from '../../core/call';
import { itemDocument } from '../../core/document';
import { invalid, notFound } from '../../core/errors';
import { job, routes } from '../../core/feature';
import { choice, idOf, optional, whole } from '../../core/fields';
import type { Work } from '../../core/work';
import { paymentTable, plainInvoice, plainPayment, transactionTable } from '../accounting/rows';
import { fullName, isStaff } from '../../core/user';
import { users } from '../accounts/users';
import { todayOf } from '../leases/lease-status';
import { payoutOf, payouts } from '../merchant-accounts/payout-rows';
import { publishableKey } from '../payment-provider/provider';
import { providerBook } from '../payment-provider/provider-book.part';
import { authorizePayment, capturePayment } from '../payment-provider/provider-payments';
import { checkouts } from '../payments/checkouts';
import { type CustomerSourceRow, customerSources, isCard } from '../payments/customer-sources';
import { userIn } from '../staff-users/access';
import { remember } from '../timeline/history';
import { DISPUTE_FEE, type DisputeRow, disputes, missingOf, payoutReversals } from './disputes';

const { Canceled, Failed, InTransit, New, Paid, Pending } = PaymentPayoutStatus;

const DAY = 24 * 60;

/** For the dispute's timeline. */
function note(call: Call, id: number, action: TimelineAction, amount: number): void {
  remember(call, EntityKind.Disputes, id, action, { text: `$${amount.toFixed(2)}` });
}

/** Banks give nothing before their owner has proven that they are theirs. */
const canBeCharged = (source: CustomerSourceRow): boolean => isCard(source) || source.setup.status === PaymentIntentStatus.Succeeded;

/** A landlord's expense. */
function bill(work: Work, accountId: number, amount: number, account_id: TransactionAccount, details: string): number {
  const date = todayOf(accountId, work);
  const { id } = work.store.add(transactionTable, {
    ...plainInvoice,
    accountId,
    amount,
    account_id,
    date,
    details,
    currency: 'USD',
    client_ids: [],
    created_at: work.now,
    property_id: null,
    unit_id: null,
    lease_id: null,
    section: TransactionAccountSection.GeneralExpense,
    category: TransactionCategory.Expense,
  });
  return id;
}

/** What a landlord has given back stands among the expenses. While a bank may still refuse it, it is not settled. */
function book(call: Call, dispute: DisputeRow, { amount, token, status }: DisputeRow['charges'][number]): void {
  const { gateway_dispute_id, id, user_id } = dispute;
  note(call, id, TimelineAction.Charged, amount);
  call.store.add(paymentTable, {
    ...plainPayment,
    amount,
    accountId: user_id,
    transaction_id: bill(call, user_id, amount, TransactionAccount.ExpenseOther, `Disputed payment ${gateway_dispute_id}`),
    client_id: null,
    date: todayOf(user_id, call),
    online: { gateway: PaymentGateway.StripeProduct, token, status, made_at: call.now, payer_id: user_id },
  });
}

function take(call: Call, userId: number, amount: number) {
  const { source_id } = call.body({ source_id: whole(1, 1e9) });
  const source = call.store.find(customerSources, source_id);
  if (source?.userId !== userId) throw invalid({ source_id: 'Choose a card or a bank account of this landlord.' });
  if (!canBeCharged(source)) throw invalid({ source_id: 'This bank account is not verified.' });
  const key = publishableKey(call.store.find(users, userId)!.organization);
  const asked = { key, customer: userId, method: source.method, amount: toCents(amount), currency: 'USD' };
  const { token } = capturePayment(call, authorizePayment(call, asked).token);
  const status = source.type === PaymentSourceType.Card ? PaymentStatus.Success : PaymentStatus.Pending;
  return { amount, currency: 'USD', token, status, created_at: call.now, status_info: null };
}

function charge(call: Call): void {
  const dispute = call.row(disputes);
  const amount = missingOf(dispute, call);
  if (isCollected(call.record(disputes, dispute).charges as never))
    throw invalid({}, 'The landlord has been charged for this dispute already.');
  if (!amount) throw invalid({}, 'Nothing is missing of this payment.');
  const taken = take(call, dispute.user_id, amount);
  call.store.change(disputes, dispute.id, { charges: [...dispute.charges, taken] });
  book(call, dispute, taken);
}

function retry(call: Call): void {
  const reversal = call.row(payoutReversals);
  const { reattempts } = call.record(payoutReversals, reversal);
  if (PayoutStatusHelper.isErrorRetry({ status: reversal.status, reattempts: [...reattempts] }))
    throw invalid({}, 'This money is back, or on its way.');
  const dispute = call.store.find(disputes, reversal.dispute_id);
  if (dispute && isCollected(call.record(disputes, dispute).charges as never))
    throw invalid({}, 'The landlord has been charged for this dispute already.');
  if (dispute && !missingOf(dispute, call)) throw invalid({}, 'Nothing is missing of this payment.');
  const taken = take(call, reversal.user_id, reversal.amount);
  call.store.change(payoutReversals, reversal.id, { reattempts: [...reversal.reattempts, taken] });
  // After a payment that bounced, its own invoice is open again.
  if (dispute) book(call, dispute, taken);
}

function reverseTransfer(call: Call): void {
  const reversal = call.row(payoutReversals);
  const dispute = call.store.find(disputes, reversal.dispute_id);
  const [transfer] = dispute?.transfers ?? [];
  const told = call.record(payoutReversals, reversal) as never;
  if (!dispute || !transfer || PayoutStatusHelper.isErrorReverseTransfer(dispute.transfers as never, told)) {
    throw invalid({}, 'This transfer can’t be reversed now, or has been before.');
  }
  const made = {
    id: transfer.reversals.length + 1,
    amount: reversal.amount,
    created_at: call.now,
    item_id: reversal.id,
    is_done: true,
    message: null,
  };
  const reversals = [...transfer.reversals, made];
  const returned = sum(reversals.filter(({ is_done }) => is_done).map(({ amount }) => amount));
  const status = toCents(returned) >= toCents(transfer.amount) ? TransferStatus.Reversed : transfer.status;
  const [, ...others] = dispute.transfers;
  call.store.change(disputes, dispute.id, { transfers: [{ ...transfer, status, reversals }, ...others] });
  note(call, dispute.id, TimelineAction.ReversedTransfer, made.amount);
}

function recreateTransfer(call: Call): void {
  const dispute = call.row(disputes);
  const [transfer, second] = dispute.transfers;
  if (dispute.status !== DisputeStatus.Won || second || !transfer?.reversals.some(({ is_done }) => is_done)) {
    throw invalid({}, 'There is nothing to transfer again.');
  }
  // No more than has gone back.
  const amount = sum(transfer.reversals.filter(({ is_done }) => is_done).map((reversal) => reversal.amount));
  const again = { ...transfer, amount, id: transfer.id + 1000, created_at: call.now, status: TransferStatus.Paid, reversals: [] };
  call.store.change(disputes, dispute.id, { transfers: [transfer, { ...again, stripe_transfer_id: `${transfer.stripe_transfer_id}_2` }] });
  note(call, dispute.id, TimelineAction.TransferredAgain, amount);
}

/** The bank gives it back a day later, and a day after that it can be used. */
export const reversalJob = job('let a reversed payout come back', (id: number, work) => {
  const reversal = work.store.find(payoutReversals, id);
  if (reversal?.status === InTransit) {
    work.store.change(payoutReversals, id, { status: Paid });
    work.later(reversalJob, DAY, id);
  } else if (reversal?.status === Paid) work.store.change(payoutReversals, id, { balance_status: ReversalBalanceStatus.Available });
});

/** Somebody has told their bank that they never paid this. */
function open(call: Call): void {
  const { token } = call.asked.params;
  const checkout = call.store.all(checkouts).find(({ payment }) => payment?.token === token);
  if (!checkout || call.store.all(disputes).some(({ gateway_dispute_id }) => gateway_dispute_id === `dp_${token}`)) throw notFound();
  const paid = call.store.all(paymentTable).filter(({ is_refund, online }) => online?.token === token && !is_refund);
  const sent = paid.flatMap(({ id }) => payoutOf(id, call.store) ?? []);
  const { currency, payerId, receiverId } = checkout;
  const amount = paid.reduce((all, payment) => all + payment.amount, 0);
  const common = { amount, currency, created_at: call.now };
  const dispute: DisputeRow = call.store.add(disputes, {
    ...common,
    user_id: receiverId,
    payer_id: payerId,
    assignee_id: null,
    ticket_id: null,
    is_partial: false,
    is_system: false,
    payment_status: paid[0]?.online?.status ?? PaymentStatus.Success,
    charges: [],
    fee_id: bill(call, receiverId, DISPUTE_FEE, TransactionAccount.ExpenseDisputeFee, 'Fee for a disputed payment'),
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
      status: [New, Pending].includes(status) ? Canceled : status,
    })),
  });
  for (const payout of sent) {
    // What has not left yet is kept.
    if ([New, Pending].includes(payout.status)) call.store.change(payouts, payout.id, { status: Canceled });
    else if (payout.status !== Failed) {
      const { id } = call.store.add(payoutReversals, {
        amount: payout.amount,
        currency,
        created_at: call.now,
        dispute_id: dispute.id,
        payout_id: payout.id,
        user_id: receiverId,
        status: InTransit,
        balance_status: ReversalBalanceStatus.Pending,
        message: null,
        reattempts: [],
        ticket_id: null,
        gateway_reversal_id: `por_${payout.id}`,
      });
      call.later(reversalJob, DAY, id);
    }
  }
}

export const disputeBook = providerBook('Card payments that can be disputed', ({ store }) =>
  store
    .all(checkouts)
    .filter(
      ({ payment }) =>
        payment?.type === PaymentSourceType.Card && store.all(paymentTable).some(({ online }) => online?.token === payment.token),
    )
    .filter(({ payment }) => !store.all(disputes).some(({ gateway_dispute_id }) => gateway_dispute_id === `dp_${payment!.token}`))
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

export const disputeRoutes = routes((api) => {
  const access = { staff: SupportPermission };
  api.resource('/payments/disputes', disputes, {}, access);
  api.resource('/payments/payout_reversals', payoutReversals, {}, access);
  api.patch('/payments/disputes/:id', access, (call) => {
    const dispute = call.row(disputes);
    const sent = call.body({
      assignee_id: optional(idOf('user')),
      resolution_status: optional(choice(Object.values(DisputeResolutionStatus))),
    });
    const assignee = call.store.find(users, sent.assignee_id);
    if (assignee && !isStaff(assignee)) throw invalid({ assignee_id: 'Choose a colleague.' });
    if (assignee && assignee.id !== dispute.assignee_id) {
      remember(call, EntityKind.Disputes, dispute.id, TimelineAction.Assigned, { text: fullName(assignee) });
    }
    if (sent.resolution_status && sent.resolution_status !== dispute.resolution_status) {
      const text = disputeResolutionEStatus[sent.resolution_status]?.text;
      remember(call, EntityKind.Disputes, dispute.id, TimelineAction.ChangedStatus, { text });
    }
    const changes = {
      ...(sent.assignee_id && { assignee_id: sent.assignee_id }),
      ...(sent.resolution_status && { resolution_status: sent.resolution_status }),
    };
    return itemDocument(call, disputes, call.store.change(disputes, dispute.id, changes));
  });
  api.post('/payments/:gateway/disputes/:id/charge', access, charge);
  api.post('/payments/:gateway/disputes/:id/recreate_transfer', access, recreateTransfer);
  api.post('/payments/:gateway/payout_reversals/:id/retry', access, retry);
  api.post('/payments/:gateway/payout_reversals/:id/reverse_transfer', access, reverseTransfer);
  api.get('/admin/payments/:gateway/users/:id/sources', access, (call) => {
    const found = call.store.by(customerSources, 'userId', userIn(call).id);
    return {
      list: found.map(({ created_at, details, id, is_default, last4, setup, type }) => {
        const addon = { addon_type: PaymentSourceAddonType.SetupIntent, addon_id: setup.token, details: { status: setup.status } };
        return { id, type, last4, is_default, created_at, details, addons: [addon] };
      }),
    };
  });
  api.post('/dev/payments/disputes/:token', { open: true }, open);
});
