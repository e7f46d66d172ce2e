import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { formPageState } from '@app/shell/frame/form-page-state';
import { PageSettings } from '@app/shell/frame/page-settings';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';

export const propertyImportState: NgHybridStateDeclaration = {
  name: 'property.import',
  url: '/import',
  loadComponent: () => import('./property-import.component').then((file) => file.PropertyImportComponent),
  ...formPageState(PermissionSection.Properties, PermissionAction.Create, new PageSettings({ isBreadCrumbs: false })),
};
