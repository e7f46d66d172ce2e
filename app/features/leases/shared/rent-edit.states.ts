/*
 * Declares the page that edits the rent of a lease, found by its numeric id, with the edit
 * permission for leases; its component is loaded only when the state is entered.
 */
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { formPageState } from '@app/shell/frame/form-page-state';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';

/** Below the state of the leases of a home. */
export const rentEditState: NgHybridStateDeclaration = {
  name: 'leases.rent_edit',
  url: '/{id:[0-9]+}/rent_edit',
  loadComponent: () => import('../rent-edit/lease-rent-edit-form.component').then((file) => file.LeaseRentEditFormComponent),
  ...formPageState(PermissionSection.Leases, PermissionAction.Edit),
};
