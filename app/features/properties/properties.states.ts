import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { states as editStates } from './edit/property-edit.states';
import { propertyListState } from './list/property-list.state';

export const states: NgHybridStateDeclaration[] = [
  { name: 'property', parent: 'app.root', url: '/property', abstract: true },
  propertyListState,
  ...editStates,
];
