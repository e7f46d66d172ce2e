/*
 * Declares the addresses of the recurring section: the list, the details of one invoice, and the
 * forms that create one. The form states are generated from the two sets of variants, the second
 * of which offers just the way from a posted transaction.
 */
import { guardHook } from '@app/core/guards/guard-hook';
import { PermissionGuard } from '@app/core/permissions/guards/permission.guard';
import { RoutePermission } from '@app/core/permissions/guards/route-permission';
import { PermissionSection } from '@app/core/permissions/permission-section';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { invoiceStates } from '../transaction/form/invoice-form.states';
import { recurringInvoices, repeatedInvoices } from './form/recurring-variants';
import { recurringListFilter } from './list/recurring-list.filter';

/**
 * The abstract parent carries the permission and its guard, so its children need none of their
 * own. The details take digits only as the id.
 */
export const states: NgHybridStateDeclaration[] = [
  {
    name: 'recurring',
    parent: 'app.root',
    url: '/recurring',
    abstract: true,
    data: { permission: new RoutePermission(PermissionSection.Accounting) },
    onEnter: guardHook([PermissionGuard]),
  },
  {
    name: 'recurring.list',
    url: recurringListFilter.url,
    params: recurringListFilter.params,
    // Loaded when the state is first opened.
    loadComponent: () => import('./list/recurring-list.component').then((file) => file.RecurringListComponent),
  },
  {
    name: 'recurring.view',
    url: '/{id:[0-9]+}/details',
    loadComponent: () => import('./view/recurring-view.component').then((file) => file.RecurringViewComponent),
  },
  ...invoiceStates('recurring.add', recurringInvoices, { income: '/add_income', expense: '/add_expense', clone: '/clone' }),
  ...invoiceStates('recurring.repeat', repeatedInvoices, { clone: '/clone_transaction' }),
];
