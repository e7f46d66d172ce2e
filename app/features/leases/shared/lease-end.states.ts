import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { formPageState } from '@app/shell/frame/form-page-state';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';

/** Below the state of the landlord's tenants, as the page of the lease. */
export const leaseEndState: NgHybridStateDeclaration = {
  name: 'tenants.leasesEnd',
  url: '/{id:[0-9]+}/leases/{lease_id:[0-9]+}/end',
  loadComponent: () => import('../end/lease-end.component').then((file) => file.LeaseEndComponent),
  ...formPageState(PermissionSection.Leases, PermissionAction.Edit),
};
