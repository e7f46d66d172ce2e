/*
 * Registers the users section for the staff portal: its states, loaded on demand, and its
 * navigation entries. One entry covers all users, and one follows for each of four roles.
 */
import type { Feature } from '@app/core/portals/feature';
import { lazyStates } from '@app/core/portals/lazy-states';
import { StaffGroup } from '@app/core/portals/navigation';
import { UserRole, UserRoleHelper } from '@app/core/user/user-role';
import { userRolePluralI18n } from '@app/core/user/user-role-i18n';
import { StatisticsPermission } from '../shell/api/staff-permissions';
import { UserProfileRoute } from './api/user-profile-route';

/**
 * Their order in the array below sets their place: Landlord gets 2, Tenant 3, Professional 4 and
 * Owner 5, after 'All users' at 1.
 */
const { Landlord, Owner, Professional, Tenant } = UserRole;
/**
 * Spread into every entry, so all five share one group and one access rule.
 */
const common = { group: StaffGroup.Users, access: StatisticsPermission };

export const feature: Feature = {
  states: { staff: [lazyStates('users', UserProfileRoute.Main, () => import('./users.states'))] },
  navigation: {
    staff: [
      {
        ...common,
        place: 1,
        label: $localize`All users`,
        route: UserProfileRoute.List('all'),
        // Colleagues have no list of their own here.
        otherRoute: Object.values(UserRole).filter(UserRoleHelper.isAdminRole).map(UserProfileRoute.List),
      },
      ...([Landlord, Tenant, Professional, Owner] as const).map((role, index) => ({
        ...common,
        place: 2 + index,
        label: userRolePluralI18n[role],
        route: UserProfileRoute.List(role),
      })),
    ],
  },
};
