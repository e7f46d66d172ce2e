/*
 * Makes the two states of an import, the wizard and its end, below the state of an address book.
 * Both open the same component and carry the kind of contact in their data, where the component
 * looks for it.
 */
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { formPageState } from '@app/shell/frame/form-page-state';
import { IMPORT_DONE_URL } from '@app/ui/import/import-done';
import { PageSettings } from '@app/shell/frame/page-settings';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import type { ContactImportEntity } from './api/contact-import';

/** Below the state of an address book. */
export function contactImportStates(book: string, importEntity: ContactImportEntity): NgHybridStateDeclaration[] {
  // `data` is taken apart so that the kind of contact joins what `formPageState` has set there
  // instead of replacing it.
  const { data, ...guarded } = formPageState(
    PermissionSection.Contacts,
    PermissionAction.Create,
    new PageSettings({ isBreadCrumbs: false }),
  );
  const loadComponent = () => import('./contact-import.component').then((file) => file.ContactImportComponent);
  const page = { ...guarded, loadComponent, data: { ...data, importEntity } };
  // The dot makes each a child of `book`, whose address goes in front: `tenants` at
  // `/users/tenants` gives `/users/tenants/import`.
  return [
    { ...page, name: `${book}.import`, url: '/import' },
    { ...page, name: `${book}.import_done`, url: IMPORT_DONE_URL },
  ];
}
