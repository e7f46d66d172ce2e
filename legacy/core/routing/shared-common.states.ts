/*
 * Declares the reset page inside an abstract frame below app.root. On entry, checkAccess looks at
 * the user on the root scope: a reset_type that is null or missing, or no user at all, leads to
 * the home view, while undefined lets the transition go on.
 */
import type { Transition } from '@uirouter/core';
import type { Ng1StateDeclaration } from '@uirouter/angularjs';
import type { LegacyRootScope } from '../user/legacy-root-scope';
import { HomeState } from './home-state';

/** Only an account that must be reset has something to do there. */
const checkAccess = (transition: Transition): string | undefined =>
  transition.injector().get<LegacyRootScope>('$rootScope').auth?.reset_type == null ? HomeState.view : undefined;

export const sharedCommonStates: Ng1StateDeclaration[] = [
  {
    name: 'shared_common',
    parent: 'app.root',
    abstract: true,
    template: '<div class="u-flex--flex w-100 l-router-upgrade"><ui-view name="content"></ui-view></div>',
  },
  {
    name: 'shared_common.reset',
    url: '/reset_account',
    views: { content: 'sharedCommonReset' },
    redirectTo: checkAccess,
  },
];
