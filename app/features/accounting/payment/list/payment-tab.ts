import { TransactionTab, TransactionTabHelper } from '../../transaction/api/transaction-tab';
import { TransactionCategory } from '../../transaction/api/transaction-terms';

export enum PaymentTab {
  All = 'all',
  Income = 'income',
  Expense = 'expense',
  Refund = 'refunds',
}

export const paymentTabs = [
  { key: PaymentTab.All, label: $localize`All` },
  { key: PaymentTab.Income, label: $localize`Income` },
  { key: PaymentTab.Expense, label: $localize`Expense` },
  { key: PaymentTab.Refund, label: $localize`Refunds` },
];

const withoutRefunds = (tab: TransactionTab) =>
  TransactionTabHelper.getCategoriesByTab(tab)?.filter((category) => category !== TransactionCategory.Refund);

/** Those of the ledger's tabs. What went back stands by itself. */
const categories: Record<PaymentTab, TransactionCategory[] | undefined> = {
  [PaymentTab.All]: undefined,
  [PaymentTab.Income]: withoutRefunds(TransactionTab.Income),
  [PaymentTab.Expense]: withoutRefunds(TransactionTab.Expense),
  [PaymentTab.Refund]: [TransactionCategory.Refund],
};

export class PaymentTabHelper {
  static readonly getCategoriesByTab = (tab: PaymentTab): TransactionCategory[] | undefined => categories[tab];

  static getTabByCategories(asked: readonly TransactionCategory[] | null | undefined): PaymentTab {
    const tabs = Object.values(PaymentTab);
    return tabs.find((tab) => asked?.some((category) => categories[tab]?.includes(category))) ?? PaymentTab.All;
  }
}
