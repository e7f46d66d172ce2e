import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { formPageState } from '@app/shell/frame/form-page-state';
import { PageSettings } from '@app/shell/frame/page-settings';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';

export const only = (action: PermissionAction) =>
  formPageState(PermissionSection.Properties, action, new PageSettings({ isBreadCrumbs: false }));

export const states: NgHybridStateDeclaration[] = [
  {
    name: 'property.add',
    url: '/add',
    loadComponent: () => import('./property-edit.component').then((file) => file.PropertyEditComponent),
    ...only(PermissionAction.Create),
  },
  {
    name: 'property.edit',
    url: '/:id/edit',
    loadComponent: () => import('./property-edit.component').then((file) => file.PropertyEditComponent),
    ...only(PermissionAction.Edit),
  },
];
