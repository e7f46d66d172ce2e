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
import { todayOf } from '../../core/user';
import type { Work } from '../../core/work';
import { type TransactionRow, paymentTable, plainInvoice, transactionTable } from '../accounting/rows';
import { payouts } from '../merchant-accounts/payout-rows';
import { aboutLandlord, bookCharge, charge } from '../payment-provider/charge';
import { providerListener } from '../payment-provider/provider-events.part';
import { type CustomerSourceRow, customerSources, isCard } from '../payments/customer-sources';
import { remember } from '../timeline/history';
import { bouncedText, disputedText, tellCharge } from './dispute-news';
import { type DisputeRow, type ReversalRow, disputes, missingOf, paymentsIn, payoutReversals } from './disputes';

type ChargeRow = DisputeRow['charges'][number];

/** For the dispute's timeline. */
function note(call: Call, id: number, action: TimelineAction, amount: number): void {
  remember(call, EntityKind.Disputes, id, action, { text: `$${amount.toFixed(2)}` });
}

/** Banks give nothing before their owner has proven that they are theirs. */
const canBeCharged = (source: CustomerSourceRow): boolean => isCard(source) || source.setup.status === PaymentIntentStatus.Succeeded;

type Expense = Pick<TransactionRow, 'account_id' | 'accountId' | 'amount' | 'currency' | 'details'> &
  Partial<Pick<TransactionRow, 'category' | 'is_disputed' | 'is_void' | 'section'>>;

/** A landlord's expense, for the home of the disputed invoice where that is known. */
export function bill(work: Work, expense: Expense, invoice?: TransactionRow): TransactionRow {
  const {
    property_id = null,
    unit_id = null,
    lease_id = null,
  }: Partial<TransactionRow> = invoice?.accountId === expense.accountId ? invoice : {};
  return work.store.add(transactionTable, {
    ...plainInvoice,
    section: property_id ? TransactionAccountSection.PropertyExpense : TransactionAccountSection.GeneralExpense,
    category: TransactionCategory.Expense,
    ...expense,
    date: todayOf(expense.accountId, work),
    client_ids: [],
    created_at: work.now,
    property_id,
    unit_id,
    lease_id,
  });
}

/** For which the landlord was paid what is missing now. */
function invoiceOf(dispute: DisputeRow | undefined, payoutId: number | null | undefined, { store }: Work): TransactionRow | undefined {
  const paidOut = store.find(paymentTable, store.find(payouts, payoutId)?.payment_id);
  const paid = dispute && paymentsIn(dispute, store);
  const payment = paid ? (paid.find(({ id }) => id === paidOut?.id) ?? paid[0]) : paidOut;
  return store.find(transactionTable, payment?.transaction_id);
}

function chosenSource(call: Call, userId: number): CustomerSourceRow {
  const { source_id } = call.body({ source_id: whole(1, 1e9) });
  const source = call.store.find(customerSources, source_id);
  if (source?.userId !== userId) throw invalid({ source_id: 'Choose a card or a bank account of this landlord.' });
  if (!canBeCharged(source)) throw invalid({ source_id: 'This bank account is not verified.' });
  return source;
}

type Owed = Pick<DisputeRow, 'amount' | 'currency' | 'user_id'> & Partial<Pick<ReversalRow, 'payout_id'>>;

/** `keep` writes down what has become of it, also where nothing was taken: whoever looks next shall know. */
function take(
  call: Call,
  { user_id, amount, currency, payout_id }: Owed,
  dispute: DisputeRow | undefined,
  keep: (made: ChargeRow) => void,
): void {
  const source = chosenSource(call, user_id);
  const charged = charge(call, source, amount, currency);
  const status_info = charged.status_info && aboutLandlord(charged.status_info);
  keep({ ...charged, status_info, amount, currency, created_at: call.now });
  if (charged.status === PaymentStatus.Failed) {
    // The refusal itself would forget it.
    call.land();
    throw invalid({}, status_info!);
  }
  const invoice = invoiceOf(dispute, payout_id, call);
  const taken = { accountId: user_id, amount, currency };
  if (!dispute) {
    // Its own invoice is open again.
    tellCharge(call, source, { ...taken, invoice, status: charged.status, what: bouncedText(invoice) });
    return;
  }
  note(call, dispute.id, TimelineAction.Charged, amount);
  const details = invoice ? disputedText(invoice) : `Disputed payment ${dispute.gateway_dispute_id}`;
  const expense = bill(call, { ...taken, account_id: TransactionAccount.ExpenseOther, details, is_disputed: true }, invoice);
  bookCharge(call, expense, source, charged);
  tellCharge(call, source, { ...taken, invoice: expense, status: charged.status, what: details });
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
