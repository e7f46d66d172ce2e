import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { balanceListFilter } from './balances/balance-list.filter';

export const states: NgHybridStateDeclaration[] = [
  {
    name: 'payment_balances',
    parent: 'app.root',
    url: `/security/balances${balanceListFilter.url}`,
    params: balanceListFilter.params,
    loadComponent: () => import('./balances/balance-list.component').then((file) => file.BalanceListComponent),
  },
];
