import { Injectable, InjectionToken, NgZone, type Type, inject } from '@angular/core';
import type { TargetState, Transition } from '@uirouter/core';

/** True lets the transition go on, false cancels it, a target takes its place. */
export type GuardResult = boolean | TargetState;

export interface RouteGuard {
  canActivate(transition: Transition): GuardResult | Promise<GuardResult>;
}

/** Asked before every transition, which waits for them. */
export const TRANSITION_GUARDS = new InjectionToken<Type<RouteGuard>[]>('Guards of every transition', { factory: () => [] });

/** Asked for each state that is entered. They hold nothing up: who is turned away is sent on afterwards. */
export const ENTRY_GUARDS = new InjectionToken<Type<RouteGuard>[]>('Guards of every entered state', { factory: () => [] });

@Injectable({ providedIn: 'root' })
export class GuardRunner {
  private readonly zone = inject(NgZone);

  /** The first answer other than true decides, and the guards after it are not asked. A transition hook may return the result. */
  async run(transition: Transition, guards: Type<RouteGuard>[]): Promise<GuardResult> {
    for (const guard of guards) {
      const result = await transition.injector().get<RouteGuard>(guard).canActivate(transition);
      if (result !== true) return result;
    }
    return true;
  }

  /** For a transition that has gone on meanwhile. */
  async enforce(transition: Transition, guards: Type<RouteGuard>[]): Promise<void> {
    const result = await this.run(transition, guards);
    if (result === false) transition.abort();
    else if (result !== true)
      this.zone.run(() => transition.router.stateService.go(result.identifier(), result.params(), result.options()));
  }
}
