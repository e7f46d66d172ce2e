/*
 * Turns the descriptions of invoice kinds into router states that all load the same form
 * component. A state carries its `InvoicePage` under `data.invoice`, so what differs between the
 * pages is the address, the variants and perhaps a category. `invoiceStates` builds the regular
 * addresses from a short record and hands each to `invoiceState`, while pages whose address has
 * another shape call `invoiceState` directly.
 */
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { formPageState } from '@app/shell/frame/form-page-state';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import type { InvoiceVariants } from './invoice-variant';
import { invoicePayments, invoices } from './invoice-variants';
import { ownerInvoices } from './owner-invoice-variants';
import { professionalInvoice, requestClone, requestExpense, requestIncome } from './request-invoice-variants';

/**
 * Called once, so the states built here share one permission check for creating in accounting;
 * `invoiceState` spreads `data` into a new object, which keeps the `invoice` of one state out of
 * the others.
 */
const { data, onEnter } = formPageState(PermissionSection.Accounting, PermissionAction.Create);

/** What `invoice-form` has of its state. A clone is of the category of the invoice that it is like. */
export interface InvoicePage {
  variants: InvoiceVariants;
  /**
   * Where a state here sets it, its variants have an entry of that name.
   */
  category?: 'income' | 'expense';
}

/** One that the address names in some way. */
export const invoiceState = (name: string, url: string, invoice: InvoicePage): NgHybridStateDeclaration => ({
  name,
  url,
  loadComponent: () => import('./invoice-form.component').then((file) => file.InvoiceFormComponent),
  data: { ...data, invoice },
  onEnter,
});

/** The addresses of one kind of invoice. They may name whom and what it is about. */
export const invoiceStates = (
  parent: string,
  variants: InvoiceVariants,
  urls: Partial<Record<'income' | 'expense' | 'clone', string>>,
): NgHybridStateDeclaration[] =>
  Object.entries(urls).map(([kind, url]) =>
    kind === 'clone'
      ? invoiceState(`${parent}_clone`, `${url}/{id:[0-9]+}`, { variants })
      : invoiceState(`${parent}_${kind}`, `${url}?account_sub_id&client_id&lease_id&property_id&unit_id`, {
          variants,
          category: kind as 'income' | 'expense',
        }),
  );

/**
 * For example, `transactions.invoice` with `clone` becomes `transactions.invoice_clone` at
 * `/clone/{id:[0-9]+}`, which matches `/clone/42` but not `/clone/abc`. The request pages are
 * written out because their income and expense addresses need an id, which `invoiceStates` adds
 * for clones alone.
 */
export const invoiceFormStates: NgHybridStateDeclaration[] = [
  ...invoiceStates('transactions.invoice', invoices, { income: '/income/add', expense: '/expense/add', clone: '/clone' }),
  ...invoiceStates('transactions.payment', invoicePayments, { income: '/income_payment/add', expense: '/expense_payment/add' }),
  invoiceState('transactions.request_income', '/request/income/{id:[0-9]+}', { variants: requestIncome, category: 'income' }),
  invoiceState('transactions.request_expense', '/request/expense/{id:[0-9]+}', { variants: requestExpense, category: 'expense' }),
  invoiceState('transactions.request_clone', '/request/clone/{id:[0-9]+}', { variants: requestClone }),
  ...invoiceStates('transactions.owner', ownerInvoices, {
    income: '/owner_invoice/contribution',
    expense: '/owner_invoice/distribution',
    clone: '/owner_invoice/clone',
  }),
];

/**
 * The id is that of the maintenance request and stands in the middle of the address, as in
 * `/maintenance_invoice/42/add`.
 */
export const professionalInvoiceState = invoiceState('transactions.request', '/maintenance_invoice/{id:[0-9]+}/add', {
  variants: professionalInvoice,
  category: 'income',
});
