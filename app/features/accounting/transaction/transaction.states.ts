import { guardHook } from '@app/core/guards/guard-hook';
import { PermissionGuard } from '@app/core/permissions/guards/permission.guard';
import { RoutePermission } from '@app/core/permissions/guards/route-permission';
import { PermissionSection } from '@app/core/permissions/permission-section';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { invoiceFormStates } from './form/invoice-form.states';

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
    url: '',
    data: { title: $localize`Transactions` },
    loadComponent: () => import('@app/shell/plain/plain-page.component').then((file) => file.PlainPageComponent),
  },
  {
    name: 'transactions.view',
    url: '/{id:[0-9]+}/details?redirectUrl&paymentId',
    loadComponent: () => import('./view/transaction-view.component').then((file) => file.TransactionViewComponent),
  },
  ...invoiceFormStates,
];
