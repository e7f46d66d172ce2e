/*
 * Answers which accounts or which kinds of equipment go with a maintenance category. One route
 * serves both, and the type in the query picks the branch. Both rely on the chain of parents:
 * accounts take the nearest setting along it, and equipment is offered when its category and the
 * one asked for lie on one line.
 */
import { TransactionAccount } from '@app/features/accounting/transaction/api/transaction-account';
import { matchedCategories } from '@app/features/equipment/api/equipment-category-matcher';
import { SystemCategoryType } from '@app/features/maintenance/category/api/system-category-type';
import type { Call } from '../../core/call';
import { unanswered } from '../../core/errors';
import { goesWith, routes, table, usedBy } from '../../core/feature';
import type { Row, Rows } from '../../core/store';
import { accounts, isOffered } from '../accounting/accounts';
import { equipment } from '../equipment/equipment';
import { categories, chainOf } from './categories';

/** How an invoice for such a request is booked. */
export interface CategoryAccounts extends Row {
  category_id: number;
  expense_id: number;
  income_id: number;
}

export const accountsOfCategory = table<CategoryAccounts>('maintenance_category_accounts');

export const accountsGoWithCategory = goesWith(categories, accountsOfCategory, 'category_id');
export const expenseOfCategory = usedBy(accounts, accountsOfCategory, 'expense_id');
export const incomeOfCategory = usedBy(accounts, accountsOfCategory, 'income_id');

/** Whether one of them is the other, or lies below it. */
const areRelated = (store: Rows, one: number, other: number): boolean =>
  chainOf(store, one).some(({ id }) => id === other) || chainOf(store, other).some(({ id }) => id === one);

/** Of the chart: what staff have chosen, else those that are called like the category, and for all others the usual ones. */
function accountsFor(call: Call, categoryId: number): { id: number }[] {
  // The chain runs from the main category down and flatMap keeps that order, so the last row is
  // the nearest. If A and B have accounts in the chain [A, B, C], a request of C is booked as B
  // says.
  const chosen = chainOf(call.store, categoryId).flatMap(({ id }) => call.store.by(accountsOfCategory, 'category_id', id));
  const nearest = chosen.at(-1);
  if (nearest) return [{ id: nearest.expense_id }, { id: nearest.income_id }];
  const names = chainOf(call.store, categoryId).map(({ name }) => name);
  // The names of the whole chain count, not just the one of the category itself. Accounts found
  // this way come before the two usual ones, which close the list even when nothing matches.
  const called = call.store.all(accounts).filter((account) => isOffered(account, call) && names.includes(account.name));
  return [...called.map(({ id }) => id), TransactionAccount.ExpenseProServices, TransactionAccount.IncomeMaintenanceRepairs].map((id) => ({
    id,
  }));
}

export const associationRoutes = routes((api) => {
  api.get('/landlord/workorders/category_associations', { section: 'workorders' }, (call) => {
    const { category_id, type, property_id } = call.query;
    if (type === SystemCategoryType.Transaction) return { list: accountsFor(call, Number(category_id)) };
    if (type !== SystemCategoryType.Equipment) throw unanswered(`what "${String(type)}" has to do with requests`);
    // Several pieces of one kind count once. Without property_id the rows are not narrowed to a
    // property.
    const kinds = new Set(call.rows(equipment, property_id ? { property_id } : {}).map((piece) => piece.category_id));
    // A kind without a matched category falls back to 0, which is related to nothing as long as no
    // category has that id. The relation holds in both directions: kind 23 is offered for category
    // 2, all appliances, and also for 264, an issue of refrigerators.
    const list = [...kinds].filter((kind) => areRelated(call.store, matchedCategories[kind] ?? 0, Number(category_id)));
    return { list: list.map((id) => ({ id })) };
  });
});
