import type { Feature } from '@app/core/portals/feature';
import { lazyStates } from '@app/core/portals/lazy-states';
import { StaffGroup } from '@app/core/portals/navigation';
import { StatisticsPermission } from '../shell/api/staff-permissions';

export const feature: Feature = {
  states: { staff: [lazyStates('users', '/users', () => import('./users.states'))] },
  navigation: {
    staff: [
      {
        group: StaffGroup.Users,
        place: 1,
        label: $localize`Users`,
        route: '/users/all',
        otherRoute: '/users',
        access: StatisticsPermission,
      },
    ],
  },
};
