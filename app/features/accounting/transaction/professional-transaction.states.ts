/*
 * Declares the transaction pages for the router: an abstract parent that lends its url and can't
 * be entered itself, the list, and two states defined in neighbouring files.
 */
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { mainPage } from '@app/shell/plain/plain-page';
import { professionalInvoiceState } from './form/invoice-form.states';
import { professionalTransactionListFilter } from './list/transaction-list.filter';
import { detailsState } from './tenant-transaction.states';

export const states: NgHybridStateDeclaration[] = [
  { name: 'transactions', parent: 'app.root', url: '/transactions', abstract: true },
  {
    name: 'transactions.list',
    url: professionalTransactionListFilter.url,
    params: professionalTransactionListFilter.params,
    data: mainPage,
    // The dynamic import loads the code of the list only when the state needs it.
    loadComponent: () => import('./list/professional-transaction-list.component').then((file) => file.ProfessionalTransactionListComponent),
  },
  detailsState,
  professionalInvoiceState,
];
