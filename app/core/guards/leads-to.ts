import type { Transition } from '@uirouter/core';
import { isFutureState } from '../router/hybrid-router';

/** Whether a navigation ends at one of the states or below it. Guards that send users there must let them arrive. */
export function leadsTo(transition: Transition, ...states: string[]): boolean {
  const { name = '' } = transition.to();
  // The module behind a future state comes first; then the guards are asked again, about the state itself.
  return isFutureState({ name }) || states.some((state) => name.includes(state));
}
