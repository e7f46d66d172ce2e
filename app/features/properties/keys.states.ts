/*
 * Declares the routes of the keys: an abstract parent that gives its children the /keys prefix,
 * and below it the list, the forms and the view, each of which loads its component on demand.
 */
import { PermissionSection } from '@app/core/permissions/permission-section';
import { formStates } from '@app/shell/frame/form-page-state';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { propertyKeyListFilter } from './keys/list/property-key-list.filter';

/**
 * The abstract state can't be opened itself. In the view `tab` is dynamic, so changing it alters
 * the URL without entering the state again.
 */
export const states: NgHybridStateDeclaration[] = [
  { name: 'keys', parent: 'app.root', url: '/keys', abstract: true },
  {
    name: 'keys.list',
    url: propertyKeyListFilter.url,
    params: propertyKeyListFilter.params,
    loadComponent: () => import('./keys/list/property-key-list.component').then((file) => file.PropertyKeyListComponent),
  },
  ...formStates(
    'keys',
    PermissionSection.Properties,
    () => import('./keys/edit/property-key-edit.component').then((file) => file.PropertyKeyEditComponent),
    '?property_id',
  ),
  {
    name: 'keys.view',
    url: '/:id/view?tab',
    params: { tab: { dynamic: true } },
    loadComponent: () => import('./keys/view/property-key-view.component').then((file) => file.PropertyKeyViewComponent),
  },
];
