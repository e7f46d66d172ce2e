/*
 * Declares the pages that come before the steps of a role. They ask for role and name, load their
 * components on demand and are guarded on entry. The bare address has no page of its own and
 * redirects.
 */
import { guardHook } from '@app/core/guards/guard-hook';
import { UserService } from '@app/core/user/user.service';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { nextCoreState } from '../on-boarding-redirect';
import { OnBoardingCoreState, OnBoardingState } from '../on-boarding-state';
import { NoNameGuard, NoRoleGuard } from '../on-boarding.guards';

export const states: NgHybridStateDeclaration[] = [
  { name: OnBoardingCoreState.Main, url: '/on_boarding', abstract: true },
  {
    name: OnBoardingCoreState.Redirect,
    url: '',
    // The registry gives null for an unknown state, so the second argument tells whether the steps
    // of a role have been registered.
    redirectTo: (transition) =>
      nextCoreState(
        transition.injector().get<UserService>(UserService).user(),
        !!transition.router.stateRegistry.get(OnBoardingState.Redirect),
      ),
  },
  {
    name: OnBoardingCoreState.Role,
    url: '/role',
    loadComponent: () => import('./on-boarding-role.component').then((file) => file.OnBoardingRoleComponent),
    onEnter: guardHook([NoRoleGuard]),
  },
  {
    name: OnBoardingCoreState.Name,
    url: '/name',
    loadComponent: () => import('./on-boarding-name.component').then((file) => file.OnBoardingNameComponent),
    onEnter: guardHook([NoNameGuard]),
  },
];
