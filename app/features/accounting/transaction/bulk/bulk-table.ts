/*
 * Describes the columns of a table of open invoices as data for a list page to draw. Most columns
 * are functions that read an invoice; the amount is drawn by `AmountFieldComponent`, with the
 * control of a ticked row or else a disabled one that is kept here. `amounts` is a function
 * because callers build their `BulkInvoices` from the list that this table belongs to, so it
 * doesn't exist yet when the table is made.
 */
import { FormControl } from '@angular/forms';
import { type Column, type RowTable, drawnBy } from '@app/ui/patterns/table/column';
import { AmountFieldComponent } from '../../shared/amounts/amount-field.component';
import type { Transaction } from '../api/transaction';
import { extendedTransactionEStatus } from '../api/transaction-labels';
import { TransactionRoute } from '../api/transaction-route';
import { TransactionExtendedStatusHelper } from '../api/transaction-status';
import { homeOf } from '../shared/transaction-table';
import type { BulkInvoices } from './bulk-invoices';

const messages = { max: $localize`More than is left to pay` };

/** Open invoices, each with the amount that is paid of it. Those of several contacts say whose they are. */
export function bulkTable(amounts: () => BulkInvoices['amounts'], isOfAll = false, further?: Column<Transaction>): RowTable<Transaction> {
  // Lives as long as the table and is keyed by object, so a cell that is worked out again gets the
  // same control, while a reloaded invoice gets one with its new balance.
  const untouched = new WeakMap<Transaction, FormControl<number | null>>();
  /** Of a row that isn't ticked. */
  const whole = (invoice: Transaction) => {
    const control = untouched.get(invoice) ?? new FormControl({ value: invoice.balance, disabled: true });
    untouched.set(invoice, control);
    return control;
  };
  // A `further` column takes the place of the ID, which is hidden as soon as one is given.
  return {
    columns: [
      { title: $localize`ID`, text: ({ id }) => id, width: '90px', card: 'none', isShown: !further },
      {
        title: $localize`Status`,
        status: ({ meta, status }) => TransactionExtendedStatusHelper.getExtendedStatus(status, meta),
        options: extendedTransactionEStatus,
        isShown: isOfAll,
        card: 'line',
      },
      { title: $localize`Due date`, day: ({ date }) => date, card: 'note' },
      {
        title: $localize`Category`,
        text: ({ account }) => account.name,
        // Undefined, and so no note, where the client or the parent account is missing.
        note: ({ account, client }) => (isOfAll ? client : account.parent)?.name,
        card: 'title',
      },
      { title: $localize`Property`, text: homeOf, card: 'note' },
      ...(further ? [further] : []),
      { title: $localize`Balance`, key: 'balance', amount: ({ balance, currency }) => ({ amount: balance, currency }), card: 'note' },
      {
        title: $localize`Amount`,
        width: '176px',
        cell: drawnBy(AmountFieldComponent, (invoice: Transaction) => ({
          control: amounts().of(invoice)?.controls.amount ?? whole(invoice),
          currency: invoice.currency,
          label: $localize`Amount`,
          name: `payment_amount_${invoice.id}`,
          messages,
        })),
        card: 'corner',
      },
    ],
    link: ({ id }) => TransactionRoute.Details(id),
    // Invoice 12 has the key `transaction-id-12` in a list of several contacts and `12` in that of
    // one.
    key: ({ id }) => (isOfAll ? `transaction-id-${id}` : String(id)),
    ticksAll: true,
  };
}
