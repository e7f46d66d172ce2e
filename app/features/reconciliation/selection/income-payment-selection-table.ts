/*
 * Describes a table of payments: which relations a query has to include, and how each column reads
 * them. The two belong together, because the columns go through `transaction` without a check and
 * a payment loaded without it would throw. The caller's options are spread last, so they replace
 * the defaults, and `columns` is replaced as a whole rather than merged.
 */
import { inject } from '@angular/core';
import type { JsonApiQuery } from '@app/core/http/json-api-query';
import { type Payment, type PaymentRecord, PaymentSort } from '@app/features/accounting/transaction/api/payment';
import { TransactionService } from '@app/features/accounting/transaction/api/transaction.service';
import { homeOf } from '@app/features/accounting/transaction/shared/transaction-table';
import type { RowTable } from '@app/ui/patterns/table/column';
import { movementOf } from '../api/payment-movement';

/** What the table needs of a payment. */
export const incomePaymentInclude = [
  'transaction',
  'transaction.account',
  'transaction.client',
  'transaction.property',
  'transaction.unit',
  'client',
] as const satisfies JsonApiQuery<PaymentRecord>['include'];

/** Payments from which some are ticked, for the `table` of a list. What has left the account has its sign. */
export function incomePaymentSelectionTable(options: Partial<RowTable<Payment>> = {}): RowTable<Payment> {
  // `inject` works only in an injection context, so the function has to be called from a field or
  // a constructor.
  const transactionService = inject(TransactionService);
  return {
    columns: [
      { title: $localize`Date`, key: 'payment-date', day: ({ date }) => date, sort: PaymentSort.Date, card: 'note' },
      {
        title: $localize`Account`,
        key: 'category',
        text: ({ transaction }) => transactionService.getAccountName(transaction),
        card: 'note',
      },
      {
        title: $localize`Property`,
        key: 'property',
        width: '1.5fr',
        text: ({ transaction }) => homeOf(transaction),
        // A transaction with a `property_id` gets the label, as there is a property that can't be
        // named; without an id nothing is claimed.
        none: ({ transaction }) => transaction.property_id && $localize`Hidden property`,
        card: 'note',
      },
      {
        title: $localize`Payer / Payee`,
        key: 'client-name',
        // The payment's own client goes before that of the transaction; with neither, the name is
        // undefined.
        text: ({ client, transaction }) => (client ?? transaction.client)?.name,
        none: () => $localize`Hidden contact`,
        card: 'title',
      },
      {
        title: $localize`Amount`,
        key: 'amount',
        amount: (payment) => ({ amount: movementOf(payment, payment.transaction.category), currency: payment.currency }),
        // Judged by the signed movement, not the raw amount, so colour and sign agree; zero gets
        // no tone.
        tone: (payment) => (movementOf(payment, payment.transaction.category) > 0 ? 'good' : null),
        sort: PaymentSort.Amount,
        card: 'corner',
      },
    ],
    key: ({ id }) => `payment-${id}`,
    ticksAll: true,
    ...options,
  };
}
