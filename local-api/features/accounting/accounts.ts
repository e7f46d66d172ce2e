import type { TransactionAccountRecord } from '@app/features/accounting/transaction/api/transaction';
import {
  TransactionAccount,
  type TransactionAccountOption,
  TransactionAccountSection,
} from '@app/features/accounting/transaction/api/transaction-account';
import { TransactionCategory } from '@app/features/accounting/transaction/api/transaction-terms';
import type { Call } from '../../core/call';
import { type RowOf, resource, routes } from '../../core/feature';
import { splitList } from '../../core/query';
import type { Rows } from '../../core/store';
import type { TransactionRow } from './rows';

export interface AccountRow extends RowOf<TransactionAccountRecord> {
  /** Nobody's are everybody's. */
  accountId: number | null;
  parent_id: number | null;
  /** The forms that offer it. The service books some by itself. */
  sections: readonly TransactionAccountSection[];
  can_be_hidden: boolean;
}

/** The chart of accounts. */
export const accounts = resource<AccountRow, TransactionAccountRecord>({
  type: 'transaction_account',
  // Nobody can ask for them but together with an invoice, which may be that of somebody else.
  visible: () => true,
  hidden: { parent_id: true, sections: true, can_be_hidden: true },
  relations: { parent: { of: 'transaction_account', one: 'parent_id' } },
});

export const isOffered = ({ accountId }: AccountRow, { me }: Call): boolean => accountId === null || accountId === me.accountId;

export function findAccount(call: Call, id: number, section: TransactionAccountSection): AccountRow | undefined {
  const account = call.store.find(accounts, id);
  return account && isOffered(account, call) && account.sections.includes(section) ? account : undefined;
}

/** They change what a property has, and never what it earns. Each is one owner's own. */
export const OF_OWNERS = [TransactionAccountSection.OwnerContributions, TransactionAccountSection.OwnerDistributions];

/** What a former owner has got or paid is nobody's own any more: the present ones have what is left. */
export const isOneOwners = (
  { client_ids, section }: Pick<TransactionRow, 'client_ids' | 'section'>,
  { owners }: { readonly owners: readonly { readonly owner_id: number }[] },
): boolean => OF_OWNERS.includes(section) && owners.some(({ owner_id }) => client_ids.includes(owner_id));

/** What somebody owes the service itself: staff look after it, and after nothing else of the books. */
export const serviceFees: readonly number[] = [
  TransactionAccount.ExpenseNsfFee,
  TransactionAccount.ExpenseGeneralTransactionFee,
  TransactionAccount.ExpenseTransactionFee,
  TransactionAccount.ExpenseDisputeFee,
];

/** What a tenant pays for living there, whichever account below "Rent" it stands on. */
export const isRent = ({ account_id, category }: TransactionRow, store: Rows): boolean =>
  category === TransactionCategory.Income &&
  [account_id, store.find(accounts, account_id)?.parent_id].includes(TransactionAccount.IncomeRent);

/** Each with its sub-accounts behind it. */
function accountsOf(call: Call): readonly AccountRow[] {
  const offered = call.store.all(accounts).filter((account) => isOffered(account, call));
  const byName = (parent: number | null) =>
    offered.filter(({ parent_id }) => parent_id === parent).sort((one, other) => one.name.localeCompare(other.name));
  return byName(null).flatMap((account) => [account, ...byName(account.id)]);
}

function options(call: Call): { list: TransactionAccountOption[] } {
  const asked = splitList(call.query['section']);
  const found = accountsOf(call).filter(({ sections }) =>
    asked.length ? sections.some((section) => asked.includes(section)) : sections.length,
  );
  const list = call.page(found).list.map(({ id, name, parent_id, can_be_hidden }) => ({
    key: id,
    value: name,
    parent_id,
    meta: { can_be_hidden },
  }));
  return { list };
}

export const accountRoutes = routes((api) => {
  for (const role of ['landlord', 'tenant', 'owner', 'professional']) {
    api.get(`/${role}/transactions/accounts`, { section: 'accounting' }, options);
  }
});
