/*
 * Gathers the routes for transactions under one abstract parent that carries the permission and
 * its guard. Child states inherit the parent's `data`, and UI-Router enters the parent before a
 * child, so the check stands in one place. Moving between two children keeps the parent entered
 * and does not run `onEnter` again.
 */
import { guardHook } from '@app/core/guards/guard-hook';
import { PermissionGuard } from '@app/core/permissions/guards/permission.guard';
import { RoutePermission } from '@app/core/permissions/guards/route-permission';
import { PermissionSection } from '@app/core/permissions/permission-section';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { depositStates } from '../deposits/deposit.states';
import { bulkPaymentStates } from './bulk/bulk-payment.states';
import { invoiceFormStates } from './form/invoice-form.states';
import { transactionListFilter } from './list/transaction-list.filter';

export const states: NgHybridStateDeclaration[] = [
  {
    name: 'transactions',
    parent: 'app.root',
    url: '/transactions',
    abstract: true,
    data: { permission: new RoutePermission(PermissionSection.Accounting) },
    onEnter: guardHook([PermissionGuard]),
  },
  {
    name: 'transactions.list',
    url: transactionListFilter.url,
    params: transactionListFilter.params,
    loadComponent: () => import('./list/invoice-list.component').then((file) => file.InvoiceListComponent),
  },
  {
    name: 'transactions.view',
    url: '/{id:[0-9]+}/details?paymentId',
    // The id takes digits only: `/transactions/12/details` matches, `/transactions/new/details`
    // does not.
    loadComponent: () => import('./view/transaction-view.component').then((file) => file.TransactionViewComponent),
  },
  ...bulkPaymentStates,
  ...invoiceFormStates,
  ...depositStates,
];
