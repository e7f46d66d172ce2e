import type { Feature } from '@app/core/portals/feature';
import { lazyStates } from '@app/core/portals/lazy-states';

/** The first steps of each role that has some. Landlords begin on their home page. */
export const feature: Feature = {
  states: {
    tenant: [lazyStates('on_boarding', '/on_boarding/tenant', () => import('./tenant/tenant-on-boarding.states'))],
    professional: [lazyStates('on_boarding', '/on_boarding/professional', () => import('./professional/professional-on-boarding.states'))],
    owner: [lazyStates('on_boarding', '/on_boarding/owner', () => import('./owner/owner-on-boarding.states'))],
  },
};
