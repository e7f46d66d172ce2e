/**
 * Names the three figures of an income report; the Record type demands a title for each.
 */
export enum IncomeExpenseKey {
  Income = 'income',
  Expense = 'expense',
  NetIncome = 'net_income',
}

export const incomeExpenseKeyI18n: Record<IncomeExpenseKey, string> = {
  [IncomeExpenseKey.NetIncome]: $localize`Net income`,
  [IncomeExpenseKey.Income]: $localize`Income`,
  [IncomeExpenseKey.Expense]: $localize`Expense`,
};
