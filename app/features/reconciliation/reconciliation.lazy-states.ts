/*
 * Registers two entry points for the landlord portal whose states are imported on demand, which
 * keeps them out of the initial bundle.
 */
import type { Feature } from '@app/core/portals/feature';
import { lazyStates } from '@app/core/portals/lazy-states';

export const feature: Feature = {
  states: {
    landlord: [
      lazyStates('reconciliation', '/reconciliation', () => import('./reconciliation.states')),
      lazyStates('reconciliation_report', '/reconciliation/report/:id', () => import('./report/reconciliation-report.states')),
    ],
  },
};
