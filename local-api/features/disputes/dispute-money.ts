import { DisputeStatus, TransferStatus } from '@app/back-office/disputes/api/dispute';
import { PayoutStatusHelper, isCollected } from '@app/back-office/disputes/api/dispute-status';
import { EntityKind } from '@app/core/model/entity-kind';
import { sum, toCents } from '@app/core/model/money';
import { TransactionAccount, TransactionAccountSection } from '@app/features/accounting/transaction/api/transaction-account';
import { TransactionCategory } from '@app/features/accounting/transaction/api/transaction-terms';
import { TimelineAction } from '@app/features/calendar/timeline/api/timeline';
import { PaymentIntentStatus } from '@app/features/payments/api/payment-intent-status';
import { PaymentPayoutStatus } from '@app/features/payments/api/payment-payout-status';
import { PaymentStatus } from '@app/features/payments/api/payment-status';
import type { Call } from '../../core/call';
import { invalid } from '../../core/errors';
import { whole } from '../../core/fields';
import type { Work } from '../../core/work';
import { type TransactionRow, plainInvoice, transactionTable } from '../accounting/rows';
import { todayOf } from '../leases/lease-status';
import { payouts } from '../merchant-accounts/payout-rows';
import { aboutLandlord, bookCharge, charge } from '../payment-provider/charge';
import { providerListener } from '../payment-provider/provider-events.part';
import { type CustomerSourceRow, customerSources, isCard } from '../payments/customer-sources';
import { remember } from '../timeline/history';
import { type DisputeRow, type ReversalRow, disputes, missingOf, payoutReversals } from './disputes';

type ChargeRow = DisputeRow['charges'][number];

/** For the dispute's timeline. */
function note(call: Call, id: number, action: TimelineAction, amount: number): void {
  remember(call, EntityKind.Disputes, id, action, { text: `$${amount.toFixed(2)}` });
}

/** Banks give nothing before their owner has proven that they are theirs. */
const canBeCharged = (source: CustomerSourceRow): boolean => isCard(source) || source.setup.status === PaymentIntentStatus.Succeeded;

/** A landlord's expense. */
export function bill(
  work: Work,
  { currency, user_id: accountId }: Pick<DisputeRow, 'currency' | 'user_id'>,
  amount: number,
  account_id: TransactionAccount,
  details: string,
): TransactionRow {
  return work.store.add(transactionTable, {
    ...plainInvoice,
    accountId,
    amount,
    account_id,
    date: todayOf(accountId, work),
    details,
    currency,
    client_ids: [],
    created_at: work.now,
    property_id: null,
    unit_id: null,
    lease_id: null,
    section: TransactionAccountSection.GeneralExpense,
    category: TransactionCategory.Expense,
  });
}

function chosenSource(call: Call, userId: number): CustomerSourceRow {
  const { source_id } = call.body({ source_id: whole(1, 1e9) });
  const source = call.store.find(customerSources, source_id);
  if (source?.userId !== userId) throw invalid({ source_id: 'Choose a card or a bank account of this landlord.' });
  if (!canBeCharged(source)) throw invalid({ source_id: 'This bank account is not verified.' });
  return source;
}

type Owed = Pick<DisputeRow, 'amount' | 'currency' | 'user_id'>;

/** `keep` writes down what has become of it, also where nothing was taken: whoever looks next shall know. */
function take(call: Call, { user_id, amount, currency }: Owed, dispute: DisputeRow | undefined, keep: (made: ChargeRow) => void): void {
  const source = chosenSource(call, user_id);
  const charged = charge(call, source, amount, currency);
  const status_info = charged.status_info && aboutLandlord(charged.status_info);
  keep({ ...charged, status_info, amount, currency, created_at: call.now });
  if (charged.status === PaymentStatus.Failed) {
    // The refusal itself would forget it.
    call.land();
    throw invalid({}, status_info!);
  }
  // After a payment that bounced, its own invoice is open again.
  if (!dispute) return;
  note(call, dispute.id, TimelineAction.Charged, amount);
  const details = `Disputed payment ${dispute.gateway_dispute_id}`;
  bookCharge(call, bill(call, dispute, amount, TransactionAccount.ExpenseOther, details), source, charged);
}

export function chargeLandlord(call: Call): void {
  const dispute = call.row(disputes);
  const amount = missingOf(dispute, call);
  if (isCollected(call.record(disputes, dispute).charges as never))
    throw invalid({}, 'The landlord has been charged for this dispute already.');
  if (!amount) throw invalid({}, 'Nothing is missing of this payment.');
  take(call, { ...dispute, amount }, dispute, (made) => call.store.change(disputes, dispute.id, { charges: [...dispute.charges, made] }));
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
  take(call, reversal, dispute, (made) => call.store.change(payoutReversals, reversal.id, { reattempts: [...reversal.reattempts, made] }));
}

/** Once a landlord has given it back after all, their books know. Banks need days for it. */
export const reattemptNews = providerListener(({ store }, { payment, status }) => {
  if (status !== PaymentIntentStatus.Succeeded) return;
  const isFor = ({ dispute_id, reattempts }: ReversalRow) => !dispute_id && reattempts.some(({ token }) => token === payment);
  const payout = store.find(payouts, store.all(payoutReversals).find(isFor)?.payout_id);
  if (payout) store.change(payouts, payout.id, { status: PaymentPayoutStatus.Paid });
});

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
