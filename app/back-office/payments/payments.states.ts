/*
 * Declares the balances screen as a state below app.root. The filter of the list supplies both the
 * query part of the address and the params, UserRoleGuard runs on entry with the roles named in
 * data, and the component is imported on demand.
 */
import { guardHook } from '@app/core/guards/guard-hook';
import { RouteUserRole } from '@app/shell/guards/route-user-role';
import { UserRoleGuard } from '@app/shell/guards/user-role.guard';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { SupportPermission } from '../shell/api/staff-permissions';
import { balanceListFilter } from './balances/balance-list.filter';

export const states: NgHybridStateDeclaration[] = [
  {
    name: 'payment_balances',
    parent: 'app.root',
    url: `/security/balances${balanceListFilter.url}`,
    params: balanceListFilter.params,
    data: { userRole: new RouteUserRole(SupportPermission.rolesThat('view')) },
    onEnter: guardHook([UserRoleGuard]),
    loadComponent: () => import('./balances/balance-list.component').then((file) => file.BalanceListComponent),
  },
];
