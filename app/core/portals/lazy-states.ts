import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import type { StateDeclaration } from '@uirouter/core';

interface StatesFile {
  /** One of them has the name of the placeholder. */
  states: NgHybridStateDeclaration[];
}

/** Stands in for states whose file arrives when one of them is first opened: `lazyStates('notes', '/notes', () => import('./notes.states'))`. */
export function lazyStates(name: string, url: string, load: () => Promise<StatesFile>): NgHybridStateDeclaration {
  return { name: `${name}.**`, url, lazyLoad: load as StateDeclaration['lazyLoad'] };
}
