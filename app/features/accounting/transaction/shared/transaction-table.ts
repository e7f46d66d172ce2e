/*
 * Describes transactions as data for a generic table: columns, the link of a row and its actions.
 * `transactionTable` fetches its services once, and the column functions keep them and run later
 * for each row. `homeOf`, `homeBelow` and `contactsOf` are exported separately, so that tables of
 * other rows with the same fields can name a home or a contact in the same way.
 */
import { inject } from '@angular/core';
import { PropertyHelper } from '@app/features/properties/api/property.helper';
import type { Column, RowTable } from '@app/ui/patterns/table/column';
import { TransactionActionService } from '../actions/transaction-action.service';
import type { Transaction } from '../api/transaction';
import { extendedTransactionEStatus } from '../api/transaction-labels';
import { TransactionRoute } from '../api/transaction-route';
import { TransactionExtendedStatusHelper } from '../api/transaction-status';
import { TransactionSort } from '../api/transaction-terms';
import { TransactionService } from '../api/transaction.service';

/**
 * The least a row must have to name its home. `property_id` is optional, and it can be there
 * although `property` itself is not readable.
 */
type Homely = Pick<Transaction, 'property' | 'unit'> & { property_id?: number | null };

export const homeOf = ({ property, unit }: Pick<Homely, 'property' | 'unit'>): string => PropertyHelper.getName(property, unit?.name);

/** Stands below what it was for. */
export const homeBelow = <Row extends Homely>(): Column<Row>['below'] => ({
  title: $localize`Property`,
  key: 'property',
  width: '1.5fr',
  text: homeOf,
  // A null, missing or zero id comes back as it is, which is falsy and means no text. An id such
  // as 7 gives the words, so that a home which exists but can't be named is told apart from no
  // home.
  none: ({ property_id }) => property_id && $localize`Hidden property`,
});

/** Whoever stands on the other side: several, one, or somebody whom this user may not see. */
export function contactsOf(service: TransactionService) {
  // Only two or more clients are returned as a list. With one, none or a missing `clients`, where
  // `undefined > 1` is false, the service picks the person. The cast lets smaller rows in, so the
  // service can count on no more than the fields named here.
  return (row: Pick<Transaction, 'client' | 'clients' | 'user'> & { meta: object }) =>
    row.clients?.length > 1 ? row.clients : service.getClientByUser(row as Transaction);
}

/** Invoices as rows, for the field of a component. */
export function transactionTable(options: Partial<RowTable<Transaction>> & { hasContact?: boolean } = {}): RowTable<Transaction> {
  // `inject` works only in an injection context, so `transactionTable` must be called from a field
  // initialiser or a constructor, not from a later event handler.
  const actionService = inject(TransactionActionService);
  const service = inject(TransactionService);
  // `hasContact` is taken out because it is no part of `RowTable`. The rest is spread last into
  // the result, so a given `columns`, `link` or `actions` replaces the whole default and is not
  // merged with it.
  const { hasContact = true, ...others } = options;
  return {
    columns: [
      {
        title: $localize`Status`,
        key: 'status',
        status: ({ meta, status }) => TransactionExtendedStatusHelper.getExtendedStatus(status, meta),
        options: extendedTransactionEStatus,
        card: 'line',
      },
      { title: $localize`Due date`, key: 'item-date', day: ({ date }) => date, sort: TransactionSort.Date },
      {
        title: $localize`Category`,
        key: 'category',
        width: '2fr',
        text: (transaction) => service.getAccountName(transaction),
        // Both icons can stand together, and with neither the result is an empty array.
        icon: ({ is_recurring, meta }) => [
          ...(is_recurring ? [{ icon: 'ri-refresh-line', title: $localize`Recurring transaction` }] : []),
          ...(meta?.is_management_fee ? [{ icon: 'ri-percent-line', title: $localize`Management fee` }] : []),
        ],
        below: homeBelow(),
        card: 'title',
      },
      {
        title: $localize`Contact`,
        key: 'client-name',
        person: contactsOf(service),
        // Only a strict null means that there is no client, and then the details stand in. An id,
        // or an undefined one, is told as a hidden contact.
        none: ({ client_id, details }) => (client_id === null ? details : $localize`Hidden contact`),
        card: 'note',
        isShown: hasContact,
      },
      {
        title: $localize`Total`,
        key: 'amount',
        width: '150px',
        // The transaction itself serves as the amount, as it has both `amount` and `currency`. The
        // paid part below has to build such a pair, since its number is in `paid`.
        amount: (transaction) => transaction,
        tone: (transaction) => (service.isIncoming(transaction) ? 'good' : null),
        sort: TransactionSort.Amount,
        below: { title: $localize`Paid`, key: 'paid', amount: ({ currency, paid }) => ({ amount: paid, currency }) },
        card: 'corner',
      },
    ],
    link: ({ id }) => TransactionRoute.Details(id),
    actions: (transaction) => actionService.actionsFor(transaction),
    ...others,
  };
}
