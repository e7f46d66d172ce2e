import { TransactionCategory } from '@app/features/accounting/transaction/api/transaction-terms';

const OUT = [TransactionCategory.Expense, TransactionCategory.Refund];

/** A payment as its bank counts it: what has left the account is negative. `category` is that of its invoice. */
export const movementOf = ({ amount, is_refund }: { amount: number; is_refund: boolean }, category: TransactionCategory): number =>
  OUT.includes(category) === is_refund ? amount : -amount;
