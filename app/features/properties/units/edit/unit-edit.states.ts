import { PermissionAction } from '@app/core/permissions/permission-action';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { only } from '../../edit/property-edit.states';

export const states: NgHybridStateDeclaration[] = [
  {
    name: 'units.add',
    url: '/property/:property_id/add',
    // The list doesn't know it yet.
    params: { property_id: { value: null, squash: true } },
    loadComponent: () => import('./unit-edit.component').then((file) => file.UnitEditComponent),
    ...only(PermissionAction.Create),
  },
  {
    name: 'units.edit',
    url: '/:id/property/:property_id/edit',
    loadComponent: () => import('./unit-edit.component').then((file) => file.UnitEditComponent),
    ...only(PermissionAction.Edit),
  },
];
