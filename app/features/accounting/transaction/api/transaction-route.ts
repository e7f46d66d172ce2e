/*
 * Keeps the paths of the accounting pages in one place, with the names of some links to them.
 * Fixed paths are strings, and those with an id are functions that hand their parts to buildURL in
 * order. Static fields are filled from top to bottom on import, so Main must come before the
 * fields that use it, and a class must come before those that read its paths at that moment.
 */
import { BaseRoute } from '@app/core/links/base-route';

type Id = number | string;

export class TransactionRoute extends BaseRoute {
  static readonly Main = '/transactions';
  static readonly List = TransactionRoute.Main;
  /**
   * The id stands before the word "details", while the clone paths put the word "clone" before the
   * id.
   */
  static readonly Details = (id: Id) => BaseRoute.buildURL(TransactionRoute.Main, id, 'details');
}

/**
 * The lists for payers, owners and service pros spread this one and change the name alone, so a
 * new link here reaches them too.
 */
export const transactionList = { name: $localize`Transactions`, link: TransactionRoute.List };
/** What others call it who have to pay. */
export const payerTransactionList = { ...transactionList, name: $localize`Rent` };
/** What owners and service pros call it. */
export const accountingList = { ...transactionList, name: $localize`Accounting` };

/** Staff read what somebody owes the service, and nothing else. */
export const serviceFeeList = { name: $localize`Outstanding fee`, link: '/partner/outstanding_fee' };

export class PaymentRoute extends BaseRoute {
  static readonly Main = '/payments';
  static readonly List = PaymentRoute.Main;
}

/** The forms that write invoices. */
export class InvoiceRoute extends BaseRoute {
  static readonly Income = '/transactions/income/add';
  static readonly Expense = '/transactions/expense/add';
  /**
   * Hangs below the main transactions path and not below the income or expense form, so one path
   * serves both kinds.
   */
  static readonly Clone = (id: Id) => BaseRoute.buildURL(TransactionRoute.Main, 'clone', id);
}

/** The same for a maintenance request. */
export class TransactionRequestRoute extends BaseRoute {
  static readonly Main = BaseRoute.buildURL(TransactionRoute.Main, 'request');
  static readonly Income = (requestId: Id) => BaseRoute.buildURL(TransactionRequestRoute.Main, 'income', requestId);
  static readonly Expense = (requestId: Id) => BaseRoute.buildURL(TransactionRequestRoute.Main, 'expense', requestId);
  /**
   * Takes the id of the invoice to copy, while Income and Expense above take the id of the
   * request.
   */
  static readonly Clone = (id: Id) => BaseRoute.buildURL(TransactionRequestRoute.Main, 'clone', id);
}

/** Of invoices that have forms of their own. */
export class DepositRoute extends BaseRoute {
  /**
   * Add, Apply, Return and Clone are all built on this path, so changing it moves them together.
   */
  static readonly Main = '/transactions/deposit';
  static readonly Add = BaseRoute.buildURL(DepositRoute.Main, 'add');
  static readonly Apply = BaseRoute.buildURL(DepositRoute.Main, 'apply');
  static readonly Return = BaseRoute.buildURL(DepositRoute.Main, 'return');
  static readonly Clone = (id: Id) => BaseRoute.buildURL(DepositRoute.Main, 'clone', id);
}

export class CreditRoute extends BaseRoute {
  static readonly Main = '/transactions/credits';
  static readonly Add = BaseRoute.buildURL(CreditRoute.Main, 'add');
}

export class OwnerInvoiceRoute extends BaseRoute {
  /**
   * Built from TransactionRoute.Main, so it moves along when that path changes. DistributionList
   * is written out in full and does not.
   */
  static readonly Main = BaseRoute.buildURL(TransactionRoute.Main, 'owner_invoice');
  static readonly Contribution = BaseRoute.buildURL(OwnerInvoiceRoute.Main, 'contribution');
  static readonly Distribution = BaseRoute.buildURL(OwnerInvoiceRoute.Main, 'distribution');
  static readonly Clone = (id: Id) => BaseRoute.buildURL(OwnerInvoiceRoute.Main, 'clone', id);
  /** Those that are still to be paid. */
  static readonly DistributionList = '/management_tools/owner_distributions';
}

export class ManagementFeeRoute extends BaseRoute {
  /**
   * The list is this bare path. DistributionList of OwnerInvoiceRoute starts with the same text
   * but is a separate string, so change both together.
   */
  static readonly Main = '/management_tools';
  static readonly List = ManagementFeeRoute.Main;
  static readonly Add = BaseRoute.buildURL(ManagementFeeRoute.Main, 'add');
  static readonly Clone = (id: Id) => BaseRoute.buildURL(ManagementFeeRoute.Main, 'clone', id);
}

/** Writes an invoice together with its payment. */
export class CreatePaymentRoute extends BaseRoute {
  /**
   * These paths differ from those of InvoiceRoute by "_payment" alone, and mixing them up opens
   * the form without the payment.
   */
  static readonly Income = '/transactions/income_payment/add';
  static readonly Expense = '/transactions/expense_payment/add';
}

export class BulkPaymentRoute extends BaseRoute {
  static readonly Main = '/transactions/bulk_payments';
  /**
   * Income is the main path itself and Expense is built on it, so compare whole paths: a test on
   * the start of the path would take the expense page for the income one.
   */
  static readonly Income = BulkPaymentRoute.Main;
  static readonly Expense = BaseRoute.buildURL(BulkPaymentRoute.Main, 'expense');
}
