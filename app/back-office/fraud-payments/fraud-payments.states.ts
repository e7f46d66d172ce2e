/*
 * Declares the state of the payments list. Url and params both come from fraudPaymentFilter, so
 * address and filter can't drift apart.
 */
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { fraudPaymentFilter } from './fraud-payment.filter';

export const states: NgHybridStateDeclaration[] = [
  {
    name: 'fraud_payments',
    parent: 'app.root',
    url: `/security/payments${fraudPaymentFilter.url}`,
    params: fraudPaymentFilter.params,
    loadComponent: () => import('./fraud-payment-list.component').then((file) => file.FraudPaymentListComponent),
  },
];
