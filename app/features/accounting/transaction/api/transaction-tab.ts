/*
 * Translates the tabs of an invoice list into categories and account sections, and categories back
 * into a tab. The two directions have to agree: the categories a tab gives must lead back to the
 * same tab, with undefined standing for all of them.
 */
import { TransactionAccountSection as Section } from './transaction-account';
import { TransactionCategory } from './transaction-terms';

export enum TransactionTab {
  Income = 'income',
  Expense = 'expense',
  All = 'all',
}

export const transactionTabs = [
  { key: TransactionTab.All, label: $localize`All` },
  { key: TransactionTab.Income, label: $localize`Income` },
  { key: TransactionTab.Expense, label: $localize`Expense` },
];

export class TransactionTabHelper {
  static getTabByCategories(categories: readonly TransactionCategory[] | null | undefined): TransactionTab {
    if (!categories) return TransactionTab.All;
    // Income alone decides, so [Income, Credits, Liability] gives the income tab, while [Credits]
    // or an empty array gives the expense tab.
    return categories.includes(TransactionCategory.Income) ? TransactionTab.Income : TransactionTab.Expense;
  }

  /** Nothing for all: a list without categories would find nothing. */
  static getCategoriesByTab(tab: TransactionTab): TransactionCategory[] | undefined {
    const { Income, Credits, Liability, Expense, Refund } = TransactionCategory;
    if (tab === TransactionTab.All) return undefined;
    return tab === TransactionTab.Income ? [Income, Credits, Liability] : [Expense, Refund];
  }

  static getAccountFilters(isExpense?: boolean): Section[] {
    // False and undefined differ here: false gives the two income sections, undefined all nine
    // listed below.
    if (isExpense !== undefined) {
      return isExpense ? [Section.GeneralExpense, Section.PropertyExpense] : [Section.GeneralIncome, Section.PropertyIncome];
    }
    return [
      ...[Section.GeneralExpense, Section.PropertyExpense, Section.Credits, Section.ManagementFees, Section.Deposits],
      ...[Section.GeneralIncome, Section.PropertyIncome, Section.OwnerContributions, Section.OwnerDistributions],
    ];
  }
}
