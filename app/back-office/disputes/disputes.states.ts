/*
 * Declares the routes of the dispute list and of the monitoring of faster payments. Address and
 * parameters both come from the filter of the screen, which keeps the two in step.
 */
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { disputeFilter, monitoringFilter } from './list/dispute.filter';

export const disputeStates: { states: NgHybridStateDeclaration[] } = {
  states: [
    {
      name: 'disputes',
      parent: 'app.root',
      url: `/security/disputes${disputeFilter.url}`,
      params: disputeFilter.params,
      // The component is fetched when the state is entered, apart from the state's declaration.
      loadComponent: () => import('./list/dispute-list.component').then((file) => file.DisputeListComponent),
    },
  ],
};

export const monitoringStates: { states: NgHybridStateDeclaration[] } = {
  states: [
    {
      name: 'faster_payments_monitoring',
      parent: 'app.root',
      url: `/security/faster_payments_monitoring${monitoringFilter.url}`,
      params: monitoringFilter.params,
      loadComponent: () => import('./list/faster-payment-monitoring.component').then((file) => file.FasterPaymentMonitoringComponent),
    },
  ],
};
