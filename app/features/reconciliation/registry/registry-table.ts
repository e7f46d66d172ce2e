/*
 * Describes how a payment appears as a row: its columns, the page it links to, its key and the
 * action that unlinks it. It is a function because it injects a service, so it has to be called in
 * an injection context. What depends on the open tab or the report comes in as functions, which
 * lets one table serve both tabs.
 */
import { inject } from '@angular/core';
import { type Payment, PaymentSort } from '@app/features/accounting/transaction/api/payment';
import { TransactionRoute } from '@app/features/accounting/transaction/api/transaction-route';
import { TransactionService } from '@app/features/accounting/transaction/api/transaction.service';
import { homeOf } from '@app/features/accounting/transaction/shared/transaction-table';
import type { RowTable } from '@app/ui/patterns/table/column';
import { movementOf } from '../api/payment-movement';
import { ReconciliationStatus } from '../api/reconciliation-bank-account';
import { paymentReconciliationEStatus } from '../api/reconciliation-labels';
import { editRight as right } from '../reconciliation-access';

/**
 * `refusal` tells why the report as a whole can't be changed, and gives null or undefined when it
 * can. `unlink` resolves to whether it was done.
 */
interface RegistryOptions {
  isLinked(): boolean;
  refusal(): string | null | undefined;
  unlink(payment: Payment): Promise<boolean>;
}

/** For the field of a component. */
export function registryTable({ isLinked, refusal, unlink }: RegistryOptions): RowTable<Payment> {
  const transactionService = inject(TransactionService);
  // What stands against the whole report goes before what stands against the single payment, since
  // ?? moves on only from null or undefined. In a report that can be changed, a reconciled payment
  // must be unmatched first, and one that isn't gets null.
  const actionsFor = (payment: Payment) => [
    {
      label: $localize`Unlink`,
      icon: 'ri-link-unlink',
      run: () => unlink(payment),
      right,
      refusal: refusal() ?? (payment.is_reconciled ? $localize`Unmatch it in the bank statement first` : null),
    },
  ];
  return {
    columns: [
      {
        title: $localize`Status`,
        key: 'status',
        width: '166px',
        status: ({ is_reconciled }) => (is_reconciled ? ReconciliationStatus.Reconciled : ReconciliationStatus.NotReconciled),
        options: paymentReconciliationEStatus,
        card: 'line',
      },
      { title: $localize`Date`, key: 'payment-date', day: ({ date }) => date, sort: PaymentSort.Date },
      {
        title: $localize`Category`,
        key: 'category',
        text: ({ transaction }) => transactionService.getAccountName(transaction),
        card: 'title',
      },
      {
        title: $localize`Property`,
        key: 'property',
        text: ({ transaction }) => homeOf(transaction),
        // Speaks of a hidden property only where the transaction names one by its id; where there
        // is none, the result is falsy.
        none: ({ transaction }) => transaction.property_id && $localize`Hidden property`,
        card: 'note',
      },
      {
        title: $localize`Contact`,
        key: 'client-name',
        // The contact of the payment itself goes first; that of its transaction is only the
        // fallback.
        person: ({ client, transaction }) => client ?? transaction.client,
        none: () => $localize`Hidden contact`,
        card: 'note',
      },
      {
        title: $localize`Amount`,
        key: 'amount',
        amount: (payment) => ({ amount: movementOf(payment, payment.transaction.category), currency: payment.currency }),
        // Marked only above zero: a movement of 0 gets no tone, and neither does a negative one.
        tone: (payment) => (movementOf(payment, payment.transaction.category) > 0 ? 'good' : null),
        sort: PaymentSort.Amount,
        card: 'corner',
      },
    ],
    link: ({ id, transaction_id }) => ({ path: TransactionRoute.Details(transaction_id), queryParams: { paymentId: id } }),
    key: ({ id }) => `payment-${id}`,
    ticksAll: true,
    /** What isn't linked can be ticked instead. */
    get actions() {
      // Has to stay a getter. Read once while the table is built, it would call `isLinked` before
      // the component has it, and it wouldn't change with the tab. Copying the table with a spread
      // would fix its value in the same way.
      return isLinked() ? actionsFor : undefined;
    },
  };
}
