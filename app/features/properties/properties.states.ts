/*
 * Joins the states of all property pages into one array for a single lazy load. The abstract
 * `property` state cannot be entered itself; it lends its address to states that name it as their
 * parent.
 */
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { states as editStates } from './edit/property-edit.states';
import { propertyImportStates } from './import/property-import.state';
import { states as keyStates } from './keys.states';
import { propertyListState } from './list/property-list.state';
import { states as unitStates } from './units.states';
import { propertyViewState } from './view/property-view.state';

export const states: NgHybridStateDeclaration[] = [
  { name: 'property', parent: 'app.root', url: '/property', abstract: true },
  propertyListState,
  ...propertyImportStates,
  propertyViewState,
  ...editStates,
  ...unitStates,
  ...keyStates,
];
