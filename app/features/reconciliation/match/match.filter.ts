/*
 * Declares the two ranges, date and amount, by which the payments offered for a statement line can
 * be narrowed.
 */
import type { PaymentRecord } from '@app/features/accounting/transaction/api/payment';
import { ListFilter } from '@app/ui/patterns/list/list-filter';

export const matchFilter = new ListFilter<PaymentRecord>({
  date: { label: $localize`Date`, range: 'date' },
  amount: { label: $localize`Amount`, range: 'amount' },
});
