import { extendedTransactionEStatus } from '@app/features/accounting/transaction/api/transaction-labels';
import { TransactionExtendedStatusHelper } from '@app/features/accounting/transaction/api/transaction-status';
import { TransactionCategory } from '@app/features/accounting/transaction/api/transaction-terms';
import { GlobalSearchType } from '@app/shell/search/global-search';
import type { Call } from '../../core/call';
import { type Resource, routes } from '../../core/feature';
import type { Row } from '../../core/store';
import { clients } from '../contacts/clients';
import { nameOf } from '../contacts/name-of';
import { listExport } from '../exports/list-export.part';
import { properties, units } from '../properties/properties';
import { searched } from '../search/searched.part';
import { accounts } from './accounts';
import { figuresOf, isOverdue } from './figures';
import { isDeposit } from './held';
import type { TransactionRow } from './rows';
import { landlordOf, transactions } from './transactions';

const { getExtendedStatus } = TransactionExtendedStatusHelper;

/** Whoever may read the books alone learns no names from them. */
const contactsOf = ({ client_ids }: TransactionRow, call: Call): string =>
  client_ids
    .flatMap((id) => call.seen(clients, id) ?? [])
    .map(nameOf)
    .join(', ');

export const transactionSearch = searched(transactions, GlobalSearchType.Transactions, (transaction, call) => ({
  system_type: transaction.category,
  title: `#${transaction.id} ${call.store.find(accounts, transaction.account_id)?.name}`,
  description: [contactsOf(transaction, call), transaction.details].filter(Boolean).join(', '),
}));

const types: Record<TransactionCategory, string> = {
  [TransactionCategory.Income]: 'Income',
  [TransactionCategory.Expense]: 'Expense',
  [TransactionCategory.Credits]: 'Credit',
  [TransactionCategory.Refund]: 'Deposit return',
  [TransactionCategory.Liability]: 'Liability',
};

const isOwn = ({ accountId }: TransactionRow, { me }: Call): boolean => accountId === me.accountId;

/** What a landlord spends is what a service pro has earned. */
function typeOf(transaction: TransactionRow, call: Call): string {
  const { category } = transaction;
  if (isDeposit(transaction)) return 'Deposit';
  if (isOwn(transaction, call)) return types[category];
  return types[category === TransactionCategory.Expense ? TransactionCategory.Income : category];
}

/** The other side learns which home an invoice is for. */
const placeIn = <Place extends Row>(resource: Resource<Place>, id: number | null, transaction: TransactionRow, call: Call) =>
  isOwn(transaction, call) ? call.seen(resource, id) : call.store.find(resource, id);

/** Amounts are plain numbers, which spreadsheet programs add up. */
export const transactionExport = listExport('transactions_csv', 'transactions', transactions, {
  Number: ({ id }) => id,
  Status: (transaction, call) => {
    const meta = { is_overdue: isOverdue(transaction, call), is_latefee: transaction.is_latefee };
    return extendedTransactionEStatus[getExtendedStatus(figuresOf(transaction, call.store).status, meta)].text;
  },
  'Due date': ({ date }) => date,
  // By which amounts can be added up.
  Type: typeOf,
  Category: ({ account_id }, { store }) => store.find(accounts, account_id)?.name,
  Property: (transaction, call) => placeIn(properties, transaction.property_id, transaction, call)?.name,
  Unit: (transaction, call) => placeIn(units, transaction.unit_id, transaction, call)?.name,
  Contact: (transaction, call) => (isOwn(transaction, call) ? contactsOf(transaction, call) : landlordOf(transaction, call)?.name),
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
