/*
 * Declares the add and edit pages of owners, each with the permission it needs; both load the same
 * component.
 */
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { formPageState } from '@app/shell/frame/form-page-state';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';

/**
 * The part of a state that differs by action, to be spread into it.
 */
const only = (action: PermissionAction) => formPageState(PermissionSection.Contacts, action);

export const ownerFormStates: NgHybridStateDeclaration[] = [
  {
    name: 'owners.add',
    url: '/add',
    loadComponent: () => import('./owner-edit.component').then((file) => file.OwnerEditComponent),
    ...only(PermissionAction.Create),
  },
  {
    name: 'owners.edit',
    url: '/{id:[0-9]+}/edit',
    // The id matches digits alone, as in "/7/edit", so the word "add" can never be taken for one.
    loadComponent: () => import('./owner-edit.component').then((file) => file.OwnerEditComponent),
    ...only(PermissionAction.Edit),
  },
];
