import { guardHook } from '@app/core/guards/guard-hook';
import { PermissionGuard } from '@app/core/permissions/guards/permission.guard';
import { RoutePermission } from '@app/core/permissions/guards/route-permission';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { PageSettings } from '@app/shell/frame/page-settings';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';

/** For the pages of forms, which members without the right can't open. */
export const only = (action: PermissionAction) => ({
  data: {
    permission: new RoutePermission(PermissionSection.Properties, action),
    pageSettings: new PageSettings({ isBreadCrumbs: false }),
  },
  onEnter: guardHook([PermissionGuard]),
});

export const states: NgHybridStateDeclaration[] = [
  {
    name: 'property.add',
    url: '/add?redirectUrl',
    loadComponent: () => import('./property-add.component').then((file) => file.PropertyAddComponent),
    ...only(PermissionAction.Create),
  },
  {
    name: 'property.edit',
    url: '/:id/edit?redirectUrl',
    loadComponent: () => import('./property-edit.component').then((file) => file.PropertyEditComponent),
    ...only(PermissionAction.Edit),
  },
];
