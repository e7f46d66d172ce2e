import type { Type } from '@angular/core';
import type { Transition } from '@uirouter/core';
import { GuardRunner, type RouteGuard } from '../router/guard-runner';

export interface LeaveGuard {
  canDeactivate(transition: Transition): boolean | Promise<boolean>;
}

/** Lets guards decide who may enter a state: `onEnter: guardHook([PermissionGuard, FeatureFlagGuard])`. */
export const guardHook = (guards: Type<RouteGuard>[]) =>
  stateHook((transition) => transition.injector().get<GuardRunner>(GuardRunner).run(transition, guards));

/** Lets a guard keep the user on a page: `onExit: leaveHook(FormGuard)`. */
export const leaveHook = (guard: Type<LeaveGuard>) =>
  stateHook((transition) => transition.injector().get<LeaveGuard>(guard).canDeactivate(transition));

/** The legacy generation's injector calls the hooks of all states. */
export const stateHook = <Result>(run: (transition: Transition) => Result) => Object.assign(run, { $inject: ['$transition$'] });
