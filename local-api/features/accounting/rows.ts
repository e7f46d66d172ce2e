import type { PaymentRecord } from '@app/features/accounting/transaction/api/payment';
import type {
  TransactionDiscountRecord,
  TransactionRecord,
  TransactionRecurringRecord,
} from '@app/features/accounting/transaction/api/transaction';
import type { TransactionAccountSection } from '@app/features/accounting/transaction/api/transaction-account';
import { type RowOf, table } from '../../core/feature';

/** Follow from payments and discounts, at each read. */
type Figure = 'status' | 'paid' | 'balance';
type Derived = Figure | 'user_id' | 'user_payer_id' | 'client_id' | 'item_id' | 'item_category' | 'is_recurring';

export interface TransactionRow extends Omit<RowOf<TransactionRecord>, Derived> {
  accountId: number;
  section: TransactionAccountSection;
  /** The first is the one whom the form names. */
  client_ids: readonly number[];
  lease_id: number | null;
  is_void: boolean;
}

export interface PaymentRow extends Omit<RowOf<PaymentRecord>, 'status' | 'currency' | 'refundable'> {
  accountId: number;
  /** The payment of which this one gives something back. */
  refund_of: number | null;
}

export interface DiscountRow extends RowOf<TransactionDiscountRecord> {
  accountId: number;
  transaction_id: number;
}

export interface RecurringRow extends RowOf<TransactionRecurringRecord> {
  accountId: number;
}

export const transactionTable = table<TransactionRow>('transaction');
export const paymentTable = table<PaymentRow>('transaction_payment');
export const discountTable = table<DiscountRow>('transaction_discount');
