/*
 * Registers the staff pages with the staff portal: their states, whose code is fetched by a
 * dynamic import, and their entry in the System group of the navigation. Path and links come from
 * AdminManagementRoute, so they change in one place.
 */
import type { Feature } from '@app/core/portals/feature';
import { lazyStates } from '@app/core/portals/lazy-states';
import { StaffGroup } from '@app/core/portals/navigation';
import { UserRole } from '@app/core/user/user-role';
import { SystemPermission } from '../shell/api/staff-permissions';
import { AdminManagementRoute } from './api/staff-account-route';

export const feature: Feature = {
  states: { staff: [lazyStates('admin_management', AdminManagementRoute.Main, () => import('./staff.states'))] },
  navigation: {
    staff: [
      {
        group: StaffGroup.System,
        place: 5,
        label: $localize`Staff accounts`,
        // The one list that all of them may see.
        route: AdminManagementRoute.List(UserRole.Marketing),
        otherRoute: AdminManagementRoute.Main,
        access: SystemPermission,
      },
    ],
  },
};
