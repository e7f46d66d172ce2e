import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { formPageState } from '@app/shell/frame/form-page-state';
import { PageSettings } from '@app/shell/frame/page-settings';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { documentListFilter } from './list/document-list.filter';
import { systemListFilter } from './system/document-system-list.filter';

const only = (action: PermissionAction, pageSettings?: PageSettings) => formPageState(PermissionSection.Templates, action, pageSettings);

export const states: NgHybridStateDeclaration[] = [
  { name: 'templates', parent: 'app.root', url: '/documents/personal', abstract: true },
  {
    name: 'templates.list',
    url: documentListFilter.url,
    params: documentListFilter.params,
    loadComponent: () => import('./list/document-list.component').then((file) => file.DocumentListComponent),
    ...only(PermissionAction.View),
  },
  {
    name: 'templates.view',
    url: '/:id/view',
    loadComponent: () => import('./view/document-view.component').then((file) => file.DocumentViewComponent),
    ...only(PermissionAction.View),
  },
  {
    name: 'templates.edit',
    url: '/:id/edit',
    loadComponent: () => import('./edit/document-edit.component').then((file) => file.DocumentEditComponent),
    ...only(PermissionAction.Edit),
  },
  { name: 'forms', parent: 'app.root', url: '/documents/system', abstract: true },
  {
    name: 'forms.list',
    url: systemListFilter.url,
    params: systemListFilter.params,
    loadComponent: () => import('./system/document-system-list.component').then((file) => file.DocumentSystemListComponent),
    ...only(PermissionAction.View),
  },
  {
    name: 'forms.view',
    url: '/:id/view?state',
    params: { state: { dynamic: true } },
    loadComponent: () => import('./system/document-system-view.component').then((file) => file.DocumentSystemViewComponent),
    ...only(PermissionAction.View),
  },
  {
    name: 'template-wizard',
    parent: 'app.root',
    url: '/documents/wizard?flow',
    loadComponent: () => import('./wizard/document-wizard.component').then((file) => file.DocumentWizardComponent),
    ...only(PermissionAction.Create, new PageSettings({ isBreadCrumbs: false })),
  },
];
