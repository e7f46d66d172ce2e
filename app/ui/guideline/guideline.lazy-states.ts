import type { Feature } from '@app/core/portals/feature';
import { lazyStates } from '@app/core/portals/lazy-states';

export const feature: Feature = {
  states: { everyone: [lazyStates('guideline', '/guideline', () => import('./guideline.states'))] },
  navigation: {
    everyone: [{ group: 'home', place: 9, icon: 'ri-palette-line', label: $localize`Guideline`, route: '/guideline/welcome' }],
  },
};
