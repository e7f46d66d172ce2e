/*
 * Declares two routes that open the same lazily loaded import page with the same permission, the
 * one to create properties.
 */
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { formPageState } from '@app/shell/frame/form-page-state';
import { IMPORT_DONE_URL } from '@app/ui/import/import-done';
import { PageSettings } from '@app/shell/frame/page-settings';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';

/**
 * Spread into both states, so the loader and the permission can't drift apart; each state adds its
 * own name and URL.
 */
const page = {
  loadComponent: () => import('./property-import.component').then((file) => file.PropertyImportComponent),
  ...formPageState(PermissionSection.Properties, PermissionAction.Create, new PageSettings({ isBreadCrumbs: false })),
};

export const propertyImportStates: NgHybridStateDeclaration[] = [
  { ...page, name: 'property.import', url: '/import' },
  { ...page, name: 'property.import_done', url: IMPORT_DONE_URL },
];
