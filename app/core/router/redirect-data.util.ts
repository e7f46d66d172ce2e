import type { RawParams, Transition } from '@uirouter/core';

/** A state's name, the name with parameters, or what decides between them. */
export type RedirectTarget = string | { name: string; params?: RawParams } | ((transition: Transition) => RedirectTarget | undefined);

export class RedirectDataUtil {
  /** What the router's `go` and `target` take. Nothing for a state that nobody has registered: the user can't be sent there. */
  static getRedirectData(
    transition: Transition,
    target: RedirectTarget | null | undefined,
  ): [name: string, params?: RawParams] | undefined {
    if (!target) return undefined;
    if (typeof target === 'function') return RedirectDataUtil.getRedirectData(transition, target(transition));
    const name = typeof target === 'string' ? target : target.name;
    if (!transition.router.stateRegistry.get(name)) return undefined;
    return typeof target === 'string' ? [name] : [name, target.params];
  }
}
