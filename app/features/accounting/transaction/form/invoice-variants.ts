/*
 * Describes the ordinary income and expense invoices, and the payments that are recorded without
 * an invoice before them. `invoices` is the base: `invoicePayments` spreads its two sides and
 * replaces the page texts and the fields, so that sections, payers and categories stay the same
 * for both. A change to a section or a payer here therefore reaches the payments too. `invoices`
 * is checked with `satisfies` rather than given a type, which lets other code read
 * `invoices.income` or `invoices.clone.hint` without asking whether they exist.
 */
import { UserClientRole } from '@app/core/user/user-role';
import { TransactionAccount as Account, TransactionAccountSection as Section } from '../api/transaction-account';
import { transactionList } from '../api/transaction-route';
import { TransactionCategory } from '../api/transaction-terms';
import { LandlordTransactionApi, TransactionGeneralApi } from '../api/transaction-write.api';
import type { InvoiceVariant, InvoiceVariants } from './invoice-variant';

/**
 * Kept under `invoices.done`, from where the owner and request variants take it over.
 */
const done = $localize`Invoice has been created`;

/**
 * Spread into a variant to set its `client` text. Where a variant also spreads another one, this
 * has to come after it, or the text of the other wins.
 */
export const payerTexts = { client: $localize`Who pays` };
/**
 * Goes with money that leaves the books, though not with each expense: the management fee is one
 * and still uses `payerTexts`, as there the owner pays.
 */
export const payeeTexts = { client: $localize`Who gets paid` };

/** Of a property, or of none. */
export const invoices = {
  income: {
    page: { heading: $localize`Income invoice`, hint: $localize`For what somebody owes you, such as rent or a fee.` },
    ...payerTexts,
    category: TransactionCategory.Income,
    sections: [
      { section: Section.PropertyIncome, api: LandlordTransactionApi },
      { section: Section.GeneralIncome, api: TransactionGeneralApi, isGeneral: true, account: Account.IncomeGeneral },
    ],
    payers: [UserClientRole.Tenant, UserClientRole.Professional, UserClientRole.Client],
    fields: ['is_public', 'paid'],
  },
  expense: {
    page: { heading: $localize`Expense invoice`, hint: $localize`For what you owe somebody, such as a repair.` },
    ...payeeTexts,
    category: TransactionCategory.Expense,
    sections: [
      { section: Section.PropertyExpense, api: LandlordTransactionApi },
      { section: Section.GeneralExpense, api: TransactionGeneralApi, isGeneral: true, account: Account.ExpenseGeneral },
    ],
    payers: [UserClientRole.Professional, UserClientRole.Tenant, UserClientRole.Client],
    fields: ['is_public', 'paid'],
  },
  clone: {
    heading: $localize`Invoice clone`,
    crumb: $localize`Transactions clone`,
    hint: $localize`A new invoice like the one you came from.`,
  },
  done,
  list: transactionList,
} satisfies InvoiceVariants & { income: InvoiceVariant; expense: InvoiceVariant };

/** Written together with the payment: the money has moved already. */
export const invoicePayments: InvoiceVariants = {
  income: {
    ...invoices.income,
    page: { heading: $localize`Income payment`, hint: $localize`Money that you have received without an invoice.` },
    fields: ['is_public', 'method'],
  },
  expense: {
    ...invoices.expense,
    page: { heading: $localize`Expense payment`, hint: $localize`Money that you have spent without an invoice.` },
    fields: ['is_public', 'method'],
  },
  done: $localize`Payment has been recorded`,
  list: transactionList,
};
