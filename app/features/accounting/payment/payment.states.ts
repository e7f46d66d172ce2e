/*
 * Declares the route of the payment list, whose address and parameters both come from the filter
 * of that list, so that a new filter field needs no change here.
 */
import { guardHook } from '@app/core/guards/guard-hook';
import { PermissionGuard } from '@app/core/permissions/guards/permission.guard';
import { RoutePermission } from '@app/core/permissions/guards/route-permission';
import { PermissionSection } from '@app/core/permissions/permission-section';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { reconciledPaymentListFilter } from './list/payment-list.filter';

export const states: NgHybridStateDeclaration[] = [
  {
    name: 'payments',
    parent: 'app.root',
    url: `/payments${reconciledPaymentListFilter.url}`,
    params: reconciledPaymentListFilter.params,
    data: { permission: new RoutePermission(PermissionSection.Accounting) },
    onEnter: guardHook([PermissionGuard]),
    // The dynamic import keeps the list out of the code that loads with these states.
    loadComponent: () => import('./list/payment-list.component').then((file) => file.PaymentListComponent),
  },
];
