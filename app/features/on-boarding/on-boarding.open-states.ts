import type { Feature } from '@app/core/portals/feature';
import { lazyStates } from '@app/core/portals/lazy-states';

/** Whoever has signed in without a role is no more than a visitor yet. */
export const feature: Feature = {
  states: { open: [lazyStates('on_boarding_core', '/on_boarding', () => import('./core/on-boarding-core.states'))] },
};
