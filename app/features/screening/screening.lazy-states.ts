/*
 * Registers the screening feature with the portals: its pages, its menu entry and its entry hook.
 * Landlords and tenants share the name and the route, but each portal loads its own file of
 * states. Tenants get no menu entry from here.
 */
import { PermissionSection } from '@app/core/permissions/permission-section';
import type { Feature } from '@app/core/portals/feature';
import { lazyStates } from '@app/core/portals/lazy-states';
import { NavigationMainGroup } from '@app/core/portals/navigation';
import { ScreeningRoute } from './api/screening-route';

/**
 * Code behind the import calls is fetched when they run, not with this file.
 */
export const feature: Feature = {
  states: {
    landlord: [lazyStates('screening', ScreeningRoute.Main, () => import('./screening.states'))],
    tenant: [lazyStates('screening', ScreeningRoute.Main, () => import('./screening-tenant.states'))],
  },
  navigation: {
    landlord: [
      {
        group: NavigationMainGroup.Leasing,
        place: 5,
        label: $localize`Screening`,
        route: ScreeningRoute.List,
        section: PermissionSection.Applications,
      },
    ],
  },
  entryHooks: { screening_id: () => import('./entry/screening-entry-hook').then((file) => file.ScreeningEntryHook) },
};
