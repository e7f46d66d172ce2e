/*
 * Registers the unit list route, taking its address and parameters from the full filter, and loads
 * the component lazily.
 */
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { unitListFilter } from './unit-list.filter';

export const unitListState: NgHybridStateDeclaration = {
  name: 'units.list',
  url: unitListFilter.url,
  params: unitListFilter.params,
  loadComponent: () => import('./unit-list.component').then((file) => file.UnitListComponent),
};
