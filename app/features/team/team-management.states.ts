/*
 * Declares the two team tabs as children of an abstract state, which carries the landlord role,
 * the guard and the clean-up. Going from tab to tab stays within that parent, so its onExit
 * doesn't run and the loaded team is kept; leaving it dispatches ClearTeam. Each child takes its
 * query and its params from a filter, so the address says what is filtered.
 */
import { guardHook, stateHook } from '@app/core/guards/guard-hook';
import { UserRole } from '@app/core/user/user-role';
import { RouteUserRole } from '@app/shell/guards/route-user-role';
import { UserRoleGuard } from '@app/shell/guards/user-role.guard';
import { Store } from '@ngxs/store';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { teamMemberFilter, teamPropertyFilter } from './team-management.filters';
import { ClearTeam } from './team-management.state';

export const states: NgHybridStateDeclaration[] = [
  {
    name: 'team_management',
    parent: 'app.root',
    url: '/settings/team_management',
    abstract: true,
    data: { userRole: new RouteUserRole(UserRole.Landlord) },
    onEnter: guardHook([UserRoleGuard]),
    // Somebody may have accepted an invitation by the next visit.
    onExit: stateHook((transition) => void transition.injector().get<Store>(Store).dispatch(new ClearTeam())),
  },
  {
    name: 'team_management.team',
    url: teamMemberFilter.url,
    params: teamMemberFilter.params,
    loadComponent: () => import('./members/team-management-team.component').then((file) => file.TeamManagementTeamComponent),
  },
  {
    name: 'team_management.property',
    url: `/property${teamPropertyFilter.url}`,
    params: teamPropertyFilter.params,
    loadComponent: () => import('./properties/team-management-property.component').then((file) => file.TeamManagementPropertyComponent),
  },
];
