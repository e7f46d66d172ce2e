import type { ScheduleECategory } from '@app/features/reports/api/schedule-e';
import { TransactionAccount as Account } from '@app/features/accounting/transaction/api/transaction-account';
import type { Call } from '../../core/call';
import { routes } from '../../core/feature';
import { accounts } from '../accounting/accounts';
import { section } from './report-kinds';

/** The lines of the form, with the accounts whose expenses stand there. All others are "Other". */
const lines: Readonly<Record<string, readonly Account[]>> = {
  'Legal and other professional fees': [Account.ExpenseScreening, Account.ExpenseApplicationFees],
  'Management fees': [Account.ExpenseManagementFee, Account.ExpenseManagementFeeLl],
  Repairs: [Account.ExpenseProServices],
  Other: [
    Account.ExpenseGeneralProperty,
    Account.ExpensePropertyRefund,
    Account.ExpenseTransactionFee,
    Account.ExpenseGeneralTransactionFee,
    Account.ExpenseDisputeFee,
    Account.ExpenseNsfFee,
    Account.ExpenseOther,
  ],
};

export function scheduleELineOf(accountId: number, { store }: Call): string {
  const main = store.find(accounts, accountId)?.parent_id ?? accountId;
  return Object.keys(lines).find((line) => lines[line]!.includes(main)) ?? 'Other';
}

const tell = (call: Call): ScheduleECategory[] =>
  Object.entries(lines).map(([name, ids]) => ({
    name,
    categories: Object.fromEntries(
      ids.flatMap((id) => {
        const account = call.store.find(accounts, id);
        const below = call.store
          .all(accounts)
          .filter(({ accountId, parent_id }) => parent_id === id && (!accountId || accountId === call.me.accountId));
        return account ? [[account.name, below.map((each) => each.name)]] : [];
      }),
    ),
  }));

export const scheduleERoutes = routes((api) => api.get('/common/reports/tax_preparer/tooltip', { section }, tell));
