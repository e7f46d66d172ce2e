import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { formPageState } from '@app/shell/frame/form-page-state';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import type { InvoiceVariants } from './invoice-variant';
import { invoicePayments, invoices } from './invoice-variants';
import { ownerInvoices } from './owner-invoice-variants';

const { data, onEnter } = formPageState(PermissionSection.Accounting, PermissionAction.Create);

/** What `invoice-form` has of its state. A clone is of the category of the invoice that it is like. */
export interface InvoicePage {
  variants: InvoiceVariants;
  category?: 'income' | 'expense';
}

/** The addresses of one kind of invoice. They may name whom and what it is about. */
export const invoiceStates = (
  parent: string,
  variants: InvoiceVariants,
  urls: Partial<Record<'income' | 'expense' | 'clone', string>>,
): NgHybridStateDeclaration[] =>
  Object.entries(urls).map(([kind, url]) => ({
    name: `${parent}_${kind}`,
    url: kind === 'clone' ? `${url}/{id:[0-9]+}` : `${url}?account_sub_id&client_id&lease_id&property_id&unit_id`,
    loadComponent: () => import('./invoice-form.component').then((file) => file.InvoiceFormComponent),
    data: { ...data, invoice: { variants, ...(kind !== 'clone' && { category: kind }) } },
    onEnter,
  }));

export const invoiceFormStates: NgHybridStateDeclaration[] = [
  ...invoiceStates('transactions.invoice', invoices, { income: '/income/add', expense: '/expense/add', clone: '/clone' }),
  ...invoiceStates('transactions.payment', invoicePayments, { income: '/income_payment/add', expense: '/expense_payment/add' }),
  ...invoiceStates('transactions.owner', ownerInvoices, {
    income: '/owner_invoice/contribution',
    expense: '/owner_invoice/distribution',
    clone: '/owner_invoice/clone',
  }),
];
