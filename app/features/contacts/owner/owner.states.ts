/*
 * Gathers the routes for owners under one abstract state, which holds the common address and the
 * guard for contacts. The list, the forms, the view and the import hang below it by their names.
 */
import { guardHook } from '@app/core/guards/guard-hook';
import { PermissionGuard } from '@app/core/permissions/guards/permission.guard';
import { RoutePermission } from '@app/core/permissions/guards/route-permission';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { formStates } from '@app/shell/frame/form-page-state';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { ImportEntity } from '../import/api/import-entity';
import { contactImportStates } from '../import/contact-import.states';
import { ownerListFilter } from './list/owner-list.filter';
import { ownerViewStates } from './view/owner-view.states';

/**
 * The children's addresses are added to "/users/owners". The abstract state cannot be opened
 * itself, but it is entered before any of its children, so its guard runs on the way to each of
 * them.
 */
export const states: NgHybridStateDeclaration[] = [
  {
    name: 'owners',
    parent: 'app.root',
    url: '/users/owners',
    abstract: true,
    data: { permission: new RoutePermission(PermissionSection.Contacts) },
    onEnter: guardHook([PermissionGuard]),
  },
  {
    name: 'owners.list',
    url: ownerListFilter.url,
    params: ownerListFilter.params,
    // The component is loaded when the route is visited, whereas the filter is imported above,
    // since the address needs it at once.
    loadComponent: () => import('./list/owner-list.component').then((file) => file.OwnerListComponent),
  },
  ...formStates('owners', PermissionSection.Contacts, () => import('./form/owner-edit.component').then((file) => file.OwnerEditComponent)),
  ...ownerViewStates,
  ...contactImportStates('owners', ImportEntity.Owners),
];
