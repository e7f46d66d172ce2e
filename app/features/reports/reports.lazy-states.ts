/*
 * Tells the portals where the states of the reports are loaded from and where their link stands in
 * each menu.
 */
import { PermissionSection } from '@app/core/permissions/permission-section';
import type { Feature } from '@app/core/portals/feature';
import { lazyStates } from '@app/core/portals/lazy-states';

const reports = { icon: 'ri-pie-chart-line', label: $localize`Reports`, route: '/reports' };

/**
 * Only the landlord's link names a permission section; the other two have just a place.
 */
export const feature: Feature = {
  states: {
    landlord: [lazyStates('reports', '/reports', () => import('./reports.states'))],
    owner: [lazyStates('reports', '/reports', () => import('./reports.states'))],
  },
  navigation: {
    landlord: [{ ...reports, place: 8, section: PermissionSection.Reports }],
    owner: [{ ...reports, place: 3 }],
    professional: [{ ...reports, place: 3 }],
  },
};
