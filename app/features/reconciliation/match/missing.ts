import type { Payment } from '@app/features/accounting/transaction/api/payment';
import { difference, sum } from '@app/core/model/money';
import { movementOf } from '../api/payment-movement';

/** What the payments still lack of the amount on the statement. Negative when they are more, or when money has left the account. */
export const missingOf = (amount: number, payments: readonly Payment[]): number =>
  difference(amount, sum(payments.map((payment) => movementOf(payment, payment.transaction.category))));
