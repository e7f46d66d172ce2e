/*
 * Stateless rules about an invoice: whether it can be paid online, which kind of fee it is, and
 * which sort value belongs to a column and a direction. `isAllowedPayOnline` joins the checks of
 * category and status. It can't know the viewer, so callers have to translate the category
 * beforehand, as `TransactionService` does.
 */
import { EntityType } from '@app/core/model/entity-type';
import { type Transaction } from './transaction';
import { TransactionAccount, TransactionAccountSection } from './transaction-account';
import { TransactionStatus } from './transaction-status';
import { TransactionCategory, TransactionSort } from './transaction-terms';

export enum TransactionSortValue {
  DueDate = 'due_date',
  DueDateDesc = '-due_date',
  Amount = 'amount',
  AmountDesc = '-amount',
}

export class TransactionHelper {
  static readonly isGeneralSection = (section: TransactionAccountSection | null | undefined) =>
    section === TransactionAccountSection.GeneralIncome || section === TransactionAccountSection.GeneralExpense;

  /** As the viewer sees it: see `TransactionService.getCategoryByUser`. */
  static readonly isAllowedCategoryPay = (category: TransactionCategory) =>
    category === TransactionCategory.Expense || category === TransactionCategory.Refund;
  /**
   * Names only what is closed: Unpaid, Partial, Pending and Refunded pass, and so would a status
   * added later.
   */
  static readonly isAllowedStatusPay = (status: TransactionStatus) =>
    status !== TransactionStatus.Paid && status !== TransactionStatus.Void;
  static readonly isAllowedPayOnline = (category: TransactionCategory, status: TransactionStatus) =>
    TransactionHelper.isAllowedCategoryPay(category) && TransactionHelper.isAllowedStatusPay(status);

  /**
   * Both parts are needed: an application category without an `item_id` gives false, as does a
   * missing transaction.
   */
  static readonly isApplicationFee = (transaction: Pick<Transaction, 'item_id' | 'item_category'> | null | undefined) =>
    !!transaction?.item_id && transaction.item_category === EntityType.Application;

  /** The fee of a payment that has bounced. */
  static readonly isNSFPayment = ({ account_id }: Pick<Transaction, 'account_id'>) =>
    account_id === TransactionAccount.IncomeNsfFee || account_id === TransactionAccount.ExpenseNsfFee;

  /**
   * A gap anywhere on the way to the rule counts as not allowed.
   */
  static readonly isAllowedTransactionPartialPayment = ({ meta }: Pick<Transaction, 'meta'>) =>
    !!meta?.rules?.can_partially_pay_online?.allowed;

  /**
   * Only Amount is told apart; Date, CreatedDate and Id all sort by due date. Amount with "DESC"
   * gives "-amount", where the minus means descending.
   */
  static getSortValue(key: TransactionSort, direction: string): TransactionSortValue | undefined {
    const isAmount = key === TransactionSort.Amount;
    if (direction === 'ASC') return isAmount ? TransactionSortValue.Amount : TransactionSortValue.DueDate;
    if (direction === 'DESC') return isAmount ? TransactionSortValue.AmountDesc : TransactionSortValue.DueDateDesc;
    // Directions are compared exactly, so "asc" in small letters ends here, without a sort.
    return undefined;
  }
}
