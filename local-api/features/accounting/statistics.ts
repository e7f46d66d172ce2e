import { difference, sum } from '@app/core/model/money';
import { UserClientRole, UserRole } from '@app/core/user/user-role';
import type { PaymentStatistics } from '@app/features/accounting/transaction/api/payment';
import type { RentalBalance } from '@app/features/leases/api/rental';
import { PropertyWithMeta } from '@app/features/properties/api/property';
import { PropertyBalance } from '@app/features/properties/api/property-terms';
import { OperationType, TransactionCategory } from '@app/features/accounting/transaction/api/transaction-terms';
import { TransactionAccountSection } from '@app/features/accounting/transaction/api/transaction-account';
import type { ChartRow } from '@app/ui/display/chart/chart-data';
import type { Call } from '../../core/call';
import { extend, routes } from '../../core/feature';
import { isRecord, splitList } from '../../core/query';
import { onDemand } from '../../core/rules';
import type { Row } from '../../core/store';
import { userTable } from '../../core/user';
import { type ClientRow, clients } from '../contacts/clients';
import { noOwnership, ownerships, shareFor } from '../properties/ownership';
import { properties } from '../properties/properties';
import { isOneOwners } from './accounts';
import { figuresOf, hasFailed, isOverdue, paidBy, paymentsOf } from './figures';
import { heldIn, heldOn, isDeposit, isHolding } from './held';
import { categoryOf, invoiceOf, payments } from './payments';
import type { TransactionRow } from './rows';
import { isPaidIn, section, transactions } from './transactions';

const { Income, Expense, Credits, Liability, Refund } = TransactionCategory;
const { Deposits } = TransactionAccountSection;
/** What others owe to the account. Never to be added to what it owes itself. */
const OWED = [Income, Credits, Liability];

export const isOwed = ({ category }: TransactionRow): boolean => OWED.includes(category);

const balanceOf = (rows: readonly TransactionRow[], { store }: Call): number => sum(rows.map((row) => figuresOf(row, store).balance));
/** Held money counts where it is now: once it has paid an invoice, only there. */
const paidOf = (rows: readonly TransactionRow[], call: Call): number =>
  sum(rows.filter(({ is_void }) => !is_void).map((row) => heldOn(row, call) ?? figuresOf(row, call.store).paid));
/** What pays an invoice from a deposit or a credit has come in before. */
export const receivedOn = (row: TransactionRow, { store }: Call) =>
  paymentsOf(row, store).filter(({ debited_from }) => !debited_from || !isOwed(row));

export const currencyOf = ({ me, store }: Call): string => (store.find(userTable, me.accountId) ?? me).currency;

/** That of the figures above a list: where it is narrowed to properties of one currency, that one. */
function currencyUnder(call: Call): string {
  const ids = [call.filter['property_id'] ?? []].flat().map(Number);
  const [currency, ...others] = new Set(ids.map((id) => call.row(properties, id).currency));
  return currency && !others.length ? currency : currencyOf(call);
}

/** Under the filter of a list, in one currency. */
function figures(call: Call) {
  const { filter } = call;
  const currency = currencyUnder(call);
  const asked = [filter['category'] ?? []].flat().map(String);
  const sides = asked.length && !asked.includes(Income) ? asked : OWED;
  const found = call.rows(transactions, { ...filter, category: sides }).filter((row) => row.currency === currency && !row.is_void);

  const date = filter['op_type'] === OperationType.Cash ? filter['date'] : undefined;
  const paidIn = (row: TransactionRow) => paidBy(receivedOn(row, call).filter((each) => isPaidIn(each, date!, call, 'date', filter)));
  const paid = date ? sum(found.map(paidIn)) : paidOf(found, call);
  const overdue = found.filter((row) => isOverdue(row, call));
  return {
    outstanding: { balance: balanceOf(found, call), paid, currency },
    overdue: { balance: balanceOf(overdue, call), currency },
  };
}

function statistics(call: Call) {
  const type = 'transaction_statistics';
  const { fields } = call.query;
  const names = isRecord(fields) && type in fields ? splitList(fields[type]) : undefined;
  const told = (values: object) => Object.fromEntries(Object.entries(values).filter(([name]) => !names || names.includes(name)));
  const { outstanding, overdue } = figures(call);
  return { data: { type, id: String(call.me.accountId), attributes: { outstanding: told(outstanding), overdue: told(overdue) } } };
}

/** Money that was held before has come in once, and what is paid on a void invoice counts nowhere. */
function paymentStatistics(call: Call): PaymentStatistics {
  const currency = currencyUnder(call);
  const found = call.rows(payments, call.filter).filter((payment) => {
    const invoice = invoiceOf(payment, call);
    return invoice.currency === currency && !invoice.is_void && !hasFailed(payment);
  });
  const total = (categories: readonly TransactionCategory[], rows = found) =>
    sum(rows.flatMap((payment) => (categories.includes(categoryOf(payment, call)) ? payment.amount : [])));
  return {
    income: total(
      OWED,
      found.filter(({ debited_from }) => !debited_from),
    ),
    // Less what service pros have given back.
    expense: paidBy(found.filter((payment) => categoryOf(payment, call) === Expense)),
    refund: total([Refund]),
    currency,
  };
}

const MONTHS = 6;

/** The payments of a property by month, as charts take them. */
function finances(call: Call): ChartRow[] {
  const { id } = call.row(properties);
  const [year, month] = call.today.split('-').map(Number) as [number, number];
  const months = Array.from({ length: MONTHS }, (_, index) =>
    new Date(Date.UTC(year, month - MONTHS + index, 1)).toISOString().slice(0, 7),
  );
  // Held money is neither: it comes in once it pays for something.
  const rows = call.rowsBy(transactions, 'property_id', id).filter((row) => !row.is_void && !isHolding(row) && row.category !== Refund);
  const received = (isIncome: boolean) => {
    const payments = rows.filter((row) => isOwed(row) === isIncome).flatMap((row) => paymentsOf(row, call.store));
    return months.map((each) => paidBy(payments.filter(({ date }) => date.startsWith(each))));
  };
  const [income, expense] = [received(true), received(false)];
  if (![...income, ...expense].some(Boolean)) return [];
  const title = (each: string) => new Date(`${each}-01`).toLocaleDateString('en-US', { month: 'short', year: 'numeric', timeZone: 'UTC' });
  return [
    ['x', ...months.map((each) => `${each}-01`)],
    ['title', ...months.map(title)],
    ['income', ...income],
    ['expense', ...expense],
  ];
}

export const statisticRoutes = routes((api) => {
  api.get('/transactions/statistics', { section }, statistics);
  api.get('/transactions/payments/statistics', { section }, paymentStatistics);
  api.get('/property/:id/finances', { section }, finances);
});

const maySee = (call: Call): boolean => call.may(section, 'view');

const rowsOfClient = ({ id }: Row, call: Call): readonly TransactionRow[] => call.rowsBy(transactions, 'client_ids', id);

/** In the currency of the account, or in that of the newest invoice where there is none in it. */
function total(rows: readonly TransactionRow[], call: Call, add: typeof balanceOf) {
  const own = currencyOf(call);
  const currency = rows.some((row) => row.currency === own) ? own : (rows.at(-1)?.currency ?? own);
  const counted = rows.filter((row) => row.currency === currency);
  return { total: add(counted, call), currency };
}

/** What somebody owes, and what is held for them. Each landlord knows them by a contact of their own. */
function moneyOf(contactIds: readonly number[], rows: readonly TransactionRow[], call: Call) {
  const held: typeof balanceOf = (holding, { store }) =>
    sum(heldIn(holding, store).map(({ client_id, balance }) => (contactIds.includes(client_id) ? balance : 0)));
  return {
    outstanding: total(rows.filter(isOwed), call, balanceOf),
    deposits: total(rows.filter(isDeposit), call, held),
    credits: total(
      rows.filter(({ category }) => category === Credits),
      call,
      held,
    ),
  };
}

export const tenantBalance = routes((api) =>
  api.get('/tenant/rentals/balance', { roles: [UserRole.Tenant] }, (call): RentalBalance => {
    const own = call.store.by(clients, 'relation_id', call.me.id).map(({ id }) => id);
    return { balances: moneyOf(own, call.rows(transactions), call) };
  }),
);

const hasOpen = (client: ClientRow, category: TransactionCategory, call: Call): boolean =>
  rowsOfClient(client, call).some((row) => row.category === category && figuresOf(row, call.store).balance > 0);

/** Whoever has no right to the books learns nothing of them here either. */
export const contactMoney = extend(clients, {
  attributes: {
    statistics: (client, call) => {
      if (!maySee(call)) return null;
      const { outstanding, deposits, credits } = moneyOf([client.id], rowsOfClient(client, call), call);
      return { transactions_outstanding: outstanding, transactions_deposits: deposits, transactions_credits: credits };
    },
    owner_statistics: (client, call) => {
      if (client.role !== UserClientRole.Owner || !maySee(call)) return null;
      const rows = rowsOfClient(client, call);
      const open = (madeBy: TransactionAccountSection) =>
        total(
          rows.filter((row) => row.section === madeBy),
          call,
          balanceOf,
        );
      return {
        distributions: open(TransactionAccountSection.OwnerDistributions),
        contributions: open(TransactionAccountSection.OwnerContributions),
        fees: open(TransactionAccountSection.ManagementFees),
      };
    },
  },
  relations: {
    meta: {
      of: 'contact_meta',
      attributes: {
        /** Owners and service pros are paid, all others pay: the page to which it leads lists nothing else. */
        has_transactions_with_balance: (client: ClientRow, call: Call) => {
          const category = [UserClientRole.Owner, UserClientRole.Professional].includes(client.role) ? Expense : Income;
          return hasOpen(client, category, call);
        },
        has_income_with_balance: (client: ClientRow, call: Call) => hasOpen(client, Income, call),
      },
    },
  },
});

const owedAt = ({ id }: Row, call: Call): number => balanceOf(call.rowsBy(transactions, 'property_id', id).filter(isOwed), call);

/** What an owner has of the money received or spent at a property, as their statement says it. Deposits are only held there. */
function ownedAt({ id }: Row, call: Call, category: TransactionCategory): number {
  const owner = Number(call.filter['owner']);
  const ownership = call.store.by(ownerships, 'property_id', id)[0] ?? noOwnership;
  const rows = call.rowsBy(transactions, 'property_id', id).filter((row) => row.category === category && row.section !== Deposits);
  const isOfOwners = (row: TransactionRow) => isOneOwners(row, ownership);
  const own = rows.filter((row) => isOfOwners(row) && row.client_ids.includes(owner));
  const common = paidOf(
    rows.filter((row) => !isOfOwners(row)),
    call,
  );
  return sum([shareFor(owner, common, ownership), paidOf(own, call)]);
}

const ofOwner = (name: PropertyWithMeta, amount: (property: Row, call: Call) => number) =>
  onDemand(name, (property: Row, call: Call) => (maySee(call) ? amount(property, call) : null));

const incomeOf = (property: Row, call: Call) => ownedAt(property, call, Income);
const expenseOf = (property: Row, call: Call) => ownedAt(property, call, Expense);

export const propertyMoney = extend(properties, {
  filters: {
    property_balance: (property, asked, call) => (asked === PropertyBalance.WithBalance) === (maySee(call) && owedAt(property, call) > 0),
  },
  relations: {
    meta: {
      of: 'property_meta',
      attributes: {
        balance: (property: Row, call: Call) => (maySee(call) ? { total: owedAt(property, call) } : null),
        owner_balance_amount: ofOwner(PropertyWithMeta.OwnerBalanceAmount, (...at) => difference(incomeOf(...at), expenseOf(...at))),
        owner_balance_income_amount: ofOwner(PropertyWithMeta.OwnerBalanceIncomeAmount, incomeOf),
        owner_balance_expense_amount: ofOwner(PropertyWithMeta.OwnerBalanceExpenseAmount, expenseOf),
      },
    },
  },
});
