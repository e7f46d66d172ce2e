/*
 * Gathers the states for units under an abstract parent, which lends them `/units` but can't be
 * entered itself.
 */
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { states as editStates } from './units/edit/unit-edit.states';
import { unitListState } from './units/list/unit-list.state';
import { unitViewState } from './units/view/unit-view.state';

export const states: NgHybridStateDeclaration[] = [
  { name: 'units', parent: 'app.root', url: '/units', abstract: true },
  unitListState,
  unitViewState,
  ...editStates,
];
