import type { Feature } from '@app/core/portals/feature';
import { lazyStates } from '@app/core/portals/lazy-states';

const guideline = { group: 'home', place: 9, icon: 'ri-palette-line', label: $localize`Guideline`, route: '/guideline/welcome' } as const;

/** For those who build the application. */
export const feature: Feature = {
  states: { everyone: [lazyStates('guideline', '/guideline', () => import('./guideline.states'))] },
  navigation: { [import.meta.env.DEV ? 'everyone' : 'staff']: [guideline] },
};
