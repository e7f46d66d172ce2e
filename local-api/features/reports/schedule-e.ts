import type { ScheduleECategory } from '@app/features/reports/api/schedule-e';
import { TransactionAccount as Account, TransactionAccountType } from '@app/features/accounting/transaction/api/transaction-account';
import type { Call } from '../../core/call';
import { routes } from '../../core/feature';
import { type AccountRow, accounts } from '../accounting/accounts';
import { section } from './report-kinds';

interface Line {
  readonly name: string;
  /** What an account is called that stands there. */
  readonly words?: RegExp;
  /** Main accounts that no word tells. */
  readonly accounts?: readonly Account[];
}

/** Those of the form, in its order. An account stands on the first that knows it. */
const lines: readonly Line[] = [
  { name: 'Advertising', words: /advertis|marketing/i },
  { name: 'Auto and travel', words: /\b(auto|car|mileage|travel)\b/i },
  { name: 'Cleaning and maintenance', words: /clean|garden|janitor|landscap|lawn|maintenance|pest|snow/i },
  { name: 'Commissions', words: /commission/i },
  { name: 'Insurance', words: /insurance/i },
  {
    name: 'Legal and other professional fees',
    words: /accountant|attorney|bookkeep|lawyer|legal|professional fee|tax (advice|preparation)/i,
    accounts: [Account.ExpenseScreening, Account.ExpenseApplicationFees],
  },
  { name: 'Management fees', words: /(?<!waste )management/i, accounts: [Account.ExpenseManagementFee, Account.ExpenseManagementFeeLl] },
  { name: 'Mortgage interest', words: /mortgage(?! principal)/i },
  { name: 'Other interest', words: /\binterest\b/i },
  { name: 'Repairs', words: /plumb|repair/i, accounts: [Account.ExpenseProServices] },
  { name: 'Supplies', words: /supplies/i },
  { name: 'Taxes', words: /\btax(es)?\b/i },
  { name: 'Utilities', words: /electricity|\bgas\b|heating|internet|sewer|trash|utilit|waste|\bwater\b/i },
  { name: 'Depreciation', words: /depreciation/i },
];
const OTHER = 'Other';

/** Its own name tells, or else the account above it. */
function lineOf(account: AccountRow | undefined, call: Call): string {
  if (!account) return OTHER;
  const line = lines.find(({ accounts: known, words }) => words?.test(account.name) || known?.includes(account.id));
  return line?.name ?? lineOf(call.store.find(accounts, account.parent_id), call);
}

export const scheduleELineOf = (accountId: number, call: Call): string => lineOf(call.store.find(accounts, accountId), call);

/** They never stand among the costs of a property. */
const elsewhere: readonly number[] = [Account.ExpenseGeneral, Account.ExpenseOwnerDistribution, Account.ExpenseReturnRefund];

function tell(call: Call): ScheduleECategory[] {
  const found = call.store
    .all(accounts)
    .filter(({ accountId, type }) => type === TransactionAccountType.Expense && (!accountId || accountId === call.me.accountId));
  const main = found.filter(({ id, parent_id }) => !parent_id && !elsewhere.includes(id));
  return [...lines.map(({ name }) => name), OTHER].map((name) => {
    const isHere = (account: AccountRow) => lineOf(account, call) === name;
    const categories = main.flatMap((account) => {
      const below = found.filter((each) => each.parent_id === account.id && isHere(each)).map((each) => each.name);
      return below.length || isHere(account) ? [[account.name, below] as const] : [];
    });
    return { name, categories: Object.fromEntries(categories) };
  });
}

export const scheduleERoutes = routes((api) => api.get('/common/reports/tax_preparer/tooltip', { section }, tell));
