/*
 * Declares the routes for transactions below an abstract parent: a list, whose url and parameters
 * come from its filter, and the details. The components are imported only when their route is
 * opened.
 */
import { PageSettings } from '@app/shell/frame/page-settings';
import { mainPage } from '@app/shell/plain/plain-page';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { tenantTransactionListFilter } from './list/transaction-list.filter';

/**
 * Its name needs a state called `transactions` registered beside it. The url continues that of the
 * parent, as in `/transactions/12/details?paymentId=5`, and `paymentId` may be left out.
 */
export const detailsState: NgHybridStateDeclaration = {
  name: 'transactions.details',
  url: '/{id:[0-9]+}/details?paymentId',
  data: { pageSettings: new PageSettings({ isIgnoreContainerOnMobile: false }) },
  loadComponent: () => import('./view/transaction-view.component').then((file) => file.TransactionViewComponent),
};

export const states: NgHybridStateDeclaration[] = [
  { name: 'transactions', parent: 'app.root', url: '/transactions', abstract: true },
  {
    name: 'transactions.list',
    url: tenantTransactionListFilter.url,
    params: tenantTransactionListFilter.params,
    data: mainPage,
    loadComponent: () => import('./list/tenant-transaction-list.component').then((file) => file.TenantTransactionListComponent),
  },
  detailsState,
];
