/*
 * Declares the states for adding and changing a unit. Both load the same component and differ in
 * address and in the permission action they ask for.
 */
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { formPageState } from '@app/shell/frame/form-page-state';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';

const only = (action: PermissionAction) => formPageState(PermissionSection.Properties, action);

/**
 * With `squash`, a missing property drops out of the address: `/units/property/5/add` becomes
 * `/units/property/add`.
 */
export const states: NgHybridStateDeclaration[] = [
  {
    name: 'units.add',
    url: '/property/:property_id/add',
    // The list doesn't know it yet.
    params: { property_id: { value: null, squash: true } },
    // Imported only when the state is entered, which keeps the form out of the first download.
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
