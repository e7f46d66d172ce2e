/*
 * Declares the router states of the two faster payments pages, each under app.root with a
 * component that is loaded on entry. Address and params both come from the filter that the page's
 * list uses, so a new filter field needs no change here.
 */
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { fasterPaymentFilter, fasterPaymentRequestFilter } from './faster-payment.filter';

export const fasterPaymentStates: { states: NgHybridStateDeclaration[] } = {
  states: [
    {
      name: 'faster_payments',
      parent: 'app.root',
      url: `/security/faster_payments${fasterPaymentFilter.url}`,
      params: fasterPaymentFilter.params,
      // The import resolves to the whole module, so the component class is picked from it by name;
      // renaming the class means changing it here, too.
      loadComponent: () => import('./faster-payment-list.component').then((file) => file.FasterPaymentListComponent),
    },
  ],
};

export const requestStates: { states: NgHybridStateDeclaration[] } = {
  states: [
    {
      name: 'faster_payments_requests',
      parent: 'app.root',
      url: `/security/faster_payments_requests${fasterPaymentRequestFilter.url}`,
      params: fasterPaymentRequestFilter.params,
      loadComponent: () => import('./faster-payment-request-list.component').then((file) => file.FasterPaymentRequestListComponent),
    },
  ],
};
