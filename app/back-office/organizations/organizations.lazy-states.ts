/*
 * Registers the organizations area for staff: its screens load only when the main route is first
 * visited, and its menu entry in the system group asks for the organization permission. Route and
 * entry use the same constant, so they can't drift apart.
 */
import type { Feature } from '@app/core/portals/feature';
import { lazyStates } from '@app/core/portals/lazy-states';
import { StaffGroup } from '@app/core/portals/navigation';
import { OrganizationPermission } from '../shell/api/staff-permissions';
import { CompanyConfigurationRoute } from './api/company-configuration';

export const feature: Feature = {
  states: { staff: [lazyStates('organizations', CompanyConfigurationRoute.Main, () => import('./organizations.states'))] },
  navigation: {
    staff: [
      {
        group: StaffGroup.System,
        access: OrganizationPermission,
        isMainOnly: true,
        place: 1,
        label: $localize`Organizations`,
        route: CompanyConfigurationRoute.Main,
      },
    ],
  },
};
