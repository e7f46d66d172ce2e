/*
 * Gives each portal its own states under `/inspection`, loaded on demand: tenants get no list
 * among theirs.
 */
import type { Feature } from '@app/core/portals/feature';
import { lazyStates } from '@app/core/portals/lazy-states';

export const feature: Feature = {
  states: {
    landlord: [lazyStates('inspection', '/inspection', () => import('./inspection.states'))],
    tenant: [lazyStates('inspection', '/inspection', () => import('./inspection-tenant.states'))],
  },
};
