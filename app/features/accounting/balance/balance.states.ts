/*
 * Registers the balances screen. Its address and parameters come from balanceListFilter, which is
 * therefore imported at once, while the component waits for a visit. PermissionGuard runs on
 * entering, with the permission in the state's data.
 */
import { guardHook } from '@app/core/guards/guard-hook';
import { PermissionGuard } from '@app/core/permissions/guards/permission.guard';
import { RoutePermission } from '@app/core/permissions/guards/route-permission';
import { PermissionSection } from '@app/core/permissions/permission-section';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { balanceListFilter } from './list/balance-list.filter';

export const states: NgHybridStateDeclaration[] = [
  {
    name: 'balances',
    parent: 'app.root',
    url: `/balances${balanceListFilter.url}`,
    params: balanceListFilter.params,
    data: { permission: new RoutePermission(PermissionSection.Accounting) },
    onEnter: guardHook([PermissionGuard]),
    // The file exports a named class, so it has to be picked from the module.
    loadComponent: () => import('./list/balance-list.component').then((file) => file.BalanceListComponent),
  },
];
