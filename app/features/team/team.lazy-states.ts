/*
 * Adds the team to the landlord's settings, with a link to each of its two tabs, and registers the
 * states behind them. Those are imported on demand through lazyStates, so the name and the address
 * given there have to match the parent state in team-management.states.
 */
import type { Feature } from '@app/core/portals/feature';
import { lazyStates } from '@app/core/portals/lazy-states';
import { UserRole } from '@app/core/user/user-role';
import { TeamManagementRoute } from './api/team-management-route';

export const feature: Feature = {
  settings: {
    landlord: [
      {
        place: 6,
        icon: 'ri-team-line',
        title: $localize`Team`,
        description: $localize`Invite colleagues, and decide what they see and do.`,
        test: 'team',
        links: [
          { label: $localize`Roles & Permissions`, route: TeamManagementRoute.Team, test: 'roles-permissions', role: UserRole.Landlord },
          {
            label: $localize`Property Permissions`,
            route: TeamManagementRoute.Property,
            test: 'property-permissions',
            role: UserRole.Landlord,
          },
        ],
      },
    ],
  },
  states: { landlord: [lazyStates('team_management', '/settings/team_management', () => import('./team-management.states'))] },
};
