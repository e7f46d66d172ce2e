import { DisputeStatus, TransferStatus } from '@app/back-office/disputes/api/dispute';
import { PayoutStatusHelper, isCollected } from '@app/back-office/disputes/api/dispute-status';
import { EntityKind } from '@app/core/model/entity-kind';
import { sum, toCents } from '@app/core/model/money';
import { TransactionAccount, TransactionAccountSection } from '@app/features/accounting/transaction/api/transaction-account';
import { TransactionCategory } from '@app/features/accounting/transaction/api/transaction-terms';
import { TimelineAction } from '@app/features/calendar/timeline/api/timeline';
import { PaymentGateway } from '@app/features/payments/api/payment-gateway';
import { PaymentIntentStatus } from '@app/features/payments/api/payment-intent-status';
import { PaymentSourceType } from '@app/features/payments/api/payment-source-type';
import { PaymentStatus } from '@app/features/payments/api/payment-status';
import type { Call } from '../../core/call';
import { invalid } from '../../core/errors';
import { whole } from '../../core/fields';
import type { Work } from '../../core/work';
import { paymentTable, plainInvoice, plainPayment, transactionTable } from '../accounting/rows';
import { users } from '../accounts/users';
import { todayOf } from '../leases/lease-status';
import { publishableKey } from '../payment-provider/provider';
import { authorizePayment, capturePayment } from '../payment-provider/provider-payments';
import { type CustomerSourceRow, customerSources, isCard } from '../payments/customer-sources';
import { remember } from '../timeline/history';
import { type DisputeRow, disputes, missingOf, payoutReversals } from './disputes';

/** For the dispute's timeline. */
function note(call: Call, id: number, action: TimelineAction, amount: number): void {
  remember(call, EntityKind.Disputes, id, action, { text: `$${amount.toFixed(2)}` });
}

/** Banks give nothing before their owner has proven that they are theirs. */
const canBeCharged = (source: CustomerSourceRow): boolean => isCard(source) || source.setup.status === PaymentIntentStatus.Succeeded;

/** A landlord's expense. */
export function bill(work: Work, accountId: number, amount: number, account_id: TransactionAccount, details: string): number {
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

export function charge(call: Call): void {
  const dispute = call.row(disputes);
  const amount = missingOf(dispute, call);
  if (isCollected(call.record(disputes, dispute).charges as never))
    throw invalid({}, 'The landlord has been charged for this dispute already.');
  if (!amount) throw invalid({}, 'Nothing is missing of this payment.');
  const taken = take(call, dispute.user_id, amount);
  call.store.change(disputes, dispute.id, { charges: [...dispute.charges, taken] });
  book(call, dispute, taken);
}

export function retry(call: Call): void {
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

export function reverseTransfer(call: Call): void {
  const reversal = call.row(payoutReversals);
  const dispute = call.store.find(disputes, reversal.dispute_id);
  // What the landlord has got once more stays there.
  const [transfer, second] = dispute?.transfers ?? [];
  const told = call.record(payoutReversals, reversal) as never;
  if (!dispute || !transfer || second || PayoutStatusHelper.isErrorReverseTransfer(dispute.transfers as never, told)) {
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
  call.store.change(disputes, dispute.id, { transfers: [{ ...transfer, status, reversals }] });
  note(call, dispute.id, TimelineAction.ReversedTransfer, made.amount);
}

export function recreateTransfer(call: Call): void {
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
