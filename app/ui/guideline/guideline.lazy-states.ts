/*
 * Announces the demonstration pages to the application: their state, loaded on demand, and their
 * menu entries. Staff get an entry bound to a permission; the one for everyone exists only in a
 * development build.
 */
import { StatisticsPermission } from '@app/back-office/shell/api/staff-permissions';
import type { Feature } from '@app/core/portals/feature';
import { StaffGroup } from '@app/core/portals/navigation';
import { lazyStates } from '@app/core/portals/lazy-states';

/**
 * Shared by both menu entries, so their place, label and route agree.
 */
const guideline = { place: 9, label: $localize`Guideline`, route: '/guideline/welcome' };

/** For those who build the application. */
export const feature: Feature = {
  states: { everyone: [lazyStates('guideline', '/guideline', () => import('./guideline.states'))] },
  navigation: {
    staff: [{ ...guideline, group: StaffGroup.Guideline, otherRoute: '/guideline', access: StatisticsPermission, isMainOnly: true }],
    everyone: import.meta.env.DEV ? [{ ...guideline, group: 'home', icon: 'ri-palette-line' }] : [],
  },
};
