/*
 * Adds the agreement pages to the owner portal, loaded on demand under /agreement.
 */
import type { Feature } from '@app/core/portals/feature';
import { lazyStates } from '@app/core/portals/lazy-states';

export const feature: Feature = {
  states: { owner: [lazyStates('gen2owner_agreement', '/agreement', () => import('./signing/agreement.states'))] },
};
