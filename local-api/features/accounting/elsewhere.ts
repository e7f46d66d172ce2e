import { GlobalSearchType } from '@app/shell/search/global-search';
import type { Call } from '../../core/call';
import { listExport, routes, searched } from '../../core/feature';
import { clients, nameOf } from '../contacts/clients';
import { properties, units } from '../properties/properties';
import { accounts } from './accounts';
import { figuresOf } from './figures';
import type { TransactionRow } from './rows';
import { transactionStatusI18n } from './texts';
import { transactions } from './transactions';

const contactsOf = ({ client_ids }: TransactionRow, { store }: Call): string =>
  client_ids.map((id) => nameOf(store.find(clients, id) ?? {})).join(', ');

export const transactionSearch = searched(transactions, GlobalSearchType.Transactions, (transaction, call) => ({
  system_type: transaction.category,
  title: `#${transaction.id} ${call.store.find(accounts, transaction.account_id)?.name}`,
  description: [contactsOf(transaction, call), transaction.details].filter(Boolean).join(', '),
}));

/** Amounts are plain numbers, which spreadsheet programs add up. */
export const transactionTable = listExport('transactions_csv', 'transactions', transactions, {
  Number: ({ id }) => id,
  Status: (transaction, { store }) => transactionStatusI18n[figuresOf(transaction, store).status],
  'Due date': ({ date }) => date,
  Category: ({ account_id }, { store }) => store.find(accounts, account_id)?.name,
  Property: ({ property_id }, { store }) => store.find(properties, property_id)?.name,
  Unit: ({ unit_id }, { store }) => store.find(units, unit_id)?.name,
  Contact: contactsOf,
  Description: ({ details }) => details,
  Currency: ({ currency }) => currency,
  Total: ({ amount }) => amount,
  Paid: (transaction, { store }) => figuresOf(transaction, store).paid,
  Balance: (transaction, { store }) => figuresOf(transaction, store).balance,
});

/** Where a service pro has worked last. */
export const associationRoutes = routes((api) =>
  api.get('/landlord/professionals/property_association/:id', { section: 'accounting' }, (call) => {
    const rows = call.rowsBy(transactions, 'client_ids', call.row(clients).id).filter(({ property_id }) => property_id);
    const newest = [...rows].sort((one, other) => other.date.localeCompare(one.date) || other.id - one.id)[0];
    if (!newest) return {};
    return { property: { id: newest.property_id }, unit: newest.unit_id && { key: newest.unit_id } };
  }),
);
