import { difference, sum } from '@app/core/model/money';
import { ONLINE_METHODS } from '@app/features/accounting/transaction/api/payment-method';
import { TransactionStatus } from '@app/features/accounting/transaction/api/transaction-status';
import { TransactionCategory } from '@app/features/accounting/transaction/api/transaction-terms';
import { PaymentStatus } from '@app/features/payments/api/payment-status';
import type { Call } from '../../core/call';
import type { Rows } from '../../core/store';
import { todayOf } from '../../core/user';
import { type DiscountRow, type PaymentRow, type TransactionRow, discountTable, paymentTable } from './rows';

interface Figures {
  readonly paid: number;
  readonly balance: number;
  readonly status: TransactionStatus;
  /** No form may ask for less. */
  readonly settled: number;
}

export const paymentsOf = ({ id }: TransactionRow, store: Rows): readonly PaymentRow[] => store.by(paymentTable, 'transaction_id', id);
const discountsOf = ({ id }: TransactionRow, store: Rows): readonly DiscountRow[] => store.by(discountTable, 'transaction_id', id);

/** On its way from a bank: it counts as paid, so that nobody pays again. */
export const isPending = ({ online }: PaymentRow): boolean => online?.status === PaymentStatus.Pending;
/** No money has come by it. */
export const hasFailed = ({ online }: PaymentRow): boolean =>
  online?.status === PaymentStatus.Failed || online?.status === PaymentStatus.Cancelled;

/** Without what was given back, or has never arrived. */
export const paidBy = (payments: readonly PaymentRow[]): number =>
  sum(payments.filter((payment) => !hasFailed(payment)).map(({ is_refund, amount }) => (is_refund ? -amount : amount)));

/** By all payments there are: as long as no payment and no discount changes, nobody adds them up again. */
const known = new WeakMap<readonly PaymentRow[], { discounts: readonly DiscountRow[]; figures: WeakMap<TransactionRow, Figures> }>();

export function figuresOf(transaction: TransactionRow, store: Rows): Figures {
  const [payments, discounts] = [store.all(paymentTable), store.all(discountTable)];
  let kept = known.get(payments);
  if (kept?.discounts !== discounts) known.set(payments, (kept = { discounts, figures: new WeakMap() }));
  const figures = kept.figures.get(transaction) ?? addUp(transaction, store);
  kept.figures.set(transaction, figures);
  return figures;
}

function addUp(transaction: TransactionRow, store: Rows): Figures {
  const payments = paymentsOf(transaction, store);
  const paid = paidBy(payments);
  const settled = sum([paid, ...discountsOf(transaction, store).map(({ amount }) => amount)]);
  // A credit holds what was paid, and asks for nothing.
  const isAsking = !transaction.is_void && !transaction.asks_nothing && transaction.category !== TransactionCategory.Credits;
  const balance = isAsking ? difference(transaction.amount, settled) : 0;
  const had = {
    isReturned: payments.length > 0 && !paid,
    isWaiting: payments.some(isPending),
    hasArrived: !payments.every(hasFailed),
  };
  return {
    paid,
    balance,
    settled: transaction.asks_nothing ? transaction.amount : settled,
    status: statusOf(transaction, { paid, balance, ...had }),
  };
}

function statusOf(
  { asks_nothing, is_void, category }: TransactionRow,
  {
    paid,
    balance,
    hasArrived,
    isReturned,
    isWaiting,
  }: Pick<Figures, 'paid' | 'balance'> & Record<'hasArrived' | 'isReturned' | 'isWaiting', boolean>,
): TransactionStatus {
  if (is_void || (asks_nothing && !hasArrived)) return TransactionStatus.Void;
  // A credit whose money went back asks for none, nor does what has come to nothing. Whatever else was refunded is owed like any other invoice.
  if (isReturned && (asks_nothing || category === TransactionCategory.Credits)) return TransactionStatus.Refunded;
  if (!balance) return isWaiting ? TransactionStatus.Pending : TransactionStatus.Paid;
  return paid ? TransactionStatus.Partial : TransactionStatus.Unpaid;
}

export const isOpen = (status: TransactionStatus): boolean => status === TransactionStatus.Unpaid || status === TransactionStatus.Partial;

/** By the calendar of the landlord, whoever looks. */
export const isOverdue = (transaction: TransactionRow, call: Call): boolean =>
  transaction.date < todayOf(transaction.accountId, call) && isOpen(figuresOf(transaction, call.store).status);

export const refundsOf = ({ id }: PaymentRow, store: Rows): readonly PaymentRow[] => store.by(paymentTable, 'refund_of', id);

/** By the provider, which takes it off the payout. What is given back by hand, or was by whoever was paid, is nothing to it. */
export const refundedOnline = (payment: PaymentRow, store: Rows): number =>
  sum(refundsOf(payment, store).map(({ amount, method }) => (ONLINE_METHODS.includes(method!) ? amount : 0)));

export const refundableOf = (payment: PaymentRow, store: Rows): number =>
  payment.is_refund || isPending(payment) || hasFailed(payment)
    ? 0
    : difference(payment.amount, sum(refundsOf(payment, store).map(({ amount }) => amount)));

/** Applied to other invoices, or returned. Only held money can be. */
export const takenFrom = ({ id }: PaymentRow, store: Rows): readonly PaymentRow[] => store.by(paymentTable, 'debited_from', id);

/** What was typed in the same go beyond the invoice. */
export const creditedWith = ({ id }: PaymentRow, store: Rows): readonly PaymentRow[] => store.by(paymentTable, 'beyond', id);

/** Neither refunded nor taken. */
export const leftOf = (payment: PaymentRow, store: Rows): number =>
  difference(refundableOf(payment, store), sum([payment.spent, ...takenFrom(payment, store).map(({ amount }) => amount)]));
