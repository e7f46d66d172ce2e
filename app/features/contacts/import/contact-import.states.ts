import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { formPageState } from '@app/shell/frame/form-page-state';
import { PageSettings } from '@app/shell/frame/page-settings';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import type { ContactImportEntity } from './api/contact-import';

/** Below the state of an address book. */
export function contactImportState(book: string, importEntity: ContactImportEntity): NgHybridStateDeclaration {
  const { data, ...guarded } = formPageState(
    PermissionSection.Contacts,
    PermissionAction.Create,
    new PageSettings({ isBreadCrumbs: false }),
  );
  return {
    name: `${book}.import`,
    url: '/import',
    loadComponent: () => import('./contact-import.component').then((file) => file.ContactImportComponent),
    ...guarded,
    data: { ...data, importEntity },
  };
}
