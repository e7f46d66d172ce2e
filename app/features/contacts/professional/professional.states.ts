/*
 * Declares the routes of the service pro pages: list, form, view and import. An abstract parent
 * holds the common address and the permission check, and the dotted names make the other states
 * its children, so their addresses continue its own. Page components are imported when their route
 * is first opened.
 */
import { guardHook } from '@app/core/guards/guard-hook';
import { PermissionGuard } from '@app/core/permissions/guards/permission.guard';
import { RoutePermission } from '@app/core/permissions/guards/route-permission';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { formStates } from '@app/shell/frame/form-page-state';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { ImportEntity } from '../import/api/import-entity';
import { contactImportStates } from '../import/contact-import.states';
import { professionalListFilter } from './list/professional-list.filter';

const section = PermissionSection.Contacts;

/**
 * The guard hangs on entering the parent, so it runs on the way in from elsewhere and not when
 * moving between the children.
 */
export const states: NgHybridStateDeclaration[] = [
  {
    name: 'professionals',
    parent: 'app.root',
    url: '/users/professionals',
    abstract: true,
    data: { permission: new RoutePermission(section) },
    onEnter: guardHook([PermissionGuard]),
  },
  {
    name: 'professionals.list',
    url: professionalListFilter.url,
    params: professionalListFilter.params,
    loadComponent: () => import('./list/professional-list.component').then((file) => file.ProfessionalListComponent),
  },
  ...formStates('professionals', section, () =>
    import('./form/professional-edit.component').then((file) => file.ProfessionalEditComponent),
  ),
  {
    name: 'professionals.view',
    url: '/{id:[0-9]+}/view?tab&page',
    params: { tab: { dynamic: true }, page: { dynamic: true } },
    loadComponent: () => import('./view/professional-view.component').then((file) => file.ProfessionalViewComponent),
  },
  ...contactImportStates('professionals', ImportEntity.Professionals),
];
