import type { Payment } from '@app/features/accounting/transaction/api/payment';
import { TransactionCategory } from '@app/features/accounting/transaction/api/transaction-terms';

/** By which money leaves the account. */
const outgoing = [TransactionCategory.Expense, TransactionCategory.Refund];

/** A payment as its bank's statement has it: what has left the account is negative, and a refund goes the other way. */
export const signedAmount = ({ amount, is_refund }: Pick<Payment, 'amount' | 'is_refund'>, category: TransactionCategory): number =>
  outgoing.includes(category) === is_refund ? amount : -amount;
