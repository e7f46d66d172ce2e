/*
 * Declares the routes for adding and editing a tenant. Both load the same component on entry, and
 * differ in the permission action they pass on and in the id that the edit address carries.
 */
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { formPageState } from '@app/shell/frame/form-page-state';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';

/**
 * Fixes the section to Contacts, so that a state names just its action.
 */
const only = (action: PermissionAction) => formPageState(PermissionSection.Contacts, action);

/**
 * The id in the edit address is digits only: 7/edit matches, x7/edit does not.
 */
export const tenantFormStates: NgHybridStateDeclaration[] = [
  {
    name: 'tenants.add',
    url: '/add',
    loadComponent: () => import('./tenant-edit.component').then((file) => file.TenantEditComponent),
    ...only(PermissionAction.Create),
  },
  {
    name: 'tenants.edit',
    url: '/{id:[0-9]+}/edit',
    loadComponent: () => import('./tenant-edit.component').then((file) => file.TenantEditComponent),
    ...only(PermissionAction.Edit),
  },
];
