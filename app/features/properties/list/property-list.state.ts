import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { managedPropertyListFilter } from './property-list.filter';

export const propertyListState: NgHybridStateDeclaration = {
  name: 'property.list',
  url: managedPropertyListFilter.url,
  params: managedPropertyListFilter.params,
  loadComponent: () => import('./property-list.component').then((file) => file.PropertyListComponent),
};
