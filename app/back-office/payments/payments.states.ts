import { guardHook } from '@app/core/guards/guard-hook';
import { UserRole } from '@app/core/user/user-role';
import { RouteUserRole } from '@app/shell/guards/route-user-role';
import { UserRoleGuard } from '@app/shell/guards/user-role.guard';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { balanceListFilter } from './balances/balance-list.filter';

export const states: NgHybridStateDeclaration[] = [
  {
    name: 'payment_balances',
    parent: 'app.root',
    url: `/security/balances${balanceListFilter.url}`,
    params: balanceListFilter.params,
    data: { userRole: new RouteUserRole([UserRole.Super, UserRole.Support, UserRole.Sale]) },
    onEnter: guardHook([UserRoleGuard]),
    loadComponent: () => import('./balances/balance-list.component').then((file) => file.BalanceListComponent),
  },
];
