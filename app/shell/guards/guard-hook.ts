import type { Type } from '@angular/core';
import type { Transition } from '@uirouter/core';
import { GuardRunner, type RouteGuard } from '../router/guard-runner';

/** Lets guards decide who may enter a state: `onEnter: guardHook([PermissionGuard, FeatureFlagGuard])`. */
export function guardHook(guards: Type<RouteGuard>[]) {
  const hook = (transition: Transition) => transition.injector().get<GuardRunner>(GuardRunner).run(transition, guards);
  // The legacy generation's injector calls the entry hooks of all states.
  return Object.assign(hook, { $inject: ['$transition$'] });
}
