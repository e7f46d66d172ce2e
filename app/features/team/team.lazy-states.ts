import type { Feature } from '@app/core/portals/feature';
import { lazyStates } from '@app/core/portals/lazy-states';

export const feature: Feature = {
  states: { landlord: [lazyStates('team_management', '/settings/team_management', () => import('./team-management.states'))] },
};
