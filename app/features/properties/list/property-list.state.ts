/*
 * Declares the list's state, with URL and parameters taken from its filter and the component
 * loaded on demand.
 */
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { propertyListFilter } from './property-list.filter';

export const propertyListState: NgHybridStateDeclaration = {
  name: 'property.list',
  url: propertyListFilter.url,
  params: propertyListFilter.params,
  loadComponent: () => import('./property-list.component').then((file) => file.PropertyListComponent),
};
