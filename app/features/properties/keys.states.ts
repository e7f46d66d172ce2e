import { PermissionAction } from '@app/core/permissions/permission-action';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { only } from './edit/property-edit.states';
import { propertyKeyListFilter } from './keys/list/property-key-list.filter';

export const states: NgHybridStateDeclaration[] = [
  { name: 'keys', parent: 'app.root', url: '/keys', abstract: true },
  {
    name: 'keys.list',
    url: propertyKeyListFilter.url,
    params: propertyKeyListFilter.params,
    loadComponent: () => import('./keys/list/property-key-list.component').then((file) => file.PropertyKeyListComponent),
  },
  {
    name: 'keys.add',
    url: '/add',
    loadComponent: () => import('./keys/edit/property-key-edit.component').then((file) => file.PropertyKeyEditComponent),
    ...only(PermissionAction.Create),
  },
  {
    name: 'keys.edit',
    url: '/:id/edit',
    loadComponent: () => import('./keys/edit/property-key-edit.component').then((file) => file.PropertyKeyEditComponent),
    ...only(PermissionAction.Edit),
  },
  {
    name: 'keys.view',
    url: '/:id/view?tab',
    params: { tab: { dynamic: true } },
    loadComponent: () => import('./keys/view/property-key-view.component').then((file) => file.PropertyKeyViewComponent),
  },
];
