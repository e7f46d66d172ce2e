import { guardHook } from '@app/core/guards/guard-hook';
import { PermissionGuard } from '@app/core/permissions/guards/permission.guard';
import { RoutePermission } from '@app/core/permissions/guards/route-permission';
import { PermissionSection } from '@app/core/permissions/permission-section';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';

/** Below the state of the landlord's tenants: the page of a lease opens from the page of a tenant. */
export const leaseViewState: NgHybridStateDeclaration = {
  name: 'tenants.leasesView',
  url: '/{id:[0-9]+}/leases/{lease_id:[0-9]+}?tab',
  params: { tab: { dynamic: true } },
  data: { permission: new RoutePermission(PermissionSection.Leases) },
  onEnter: guardHook([PermissionGuard]),
  loadComponent: () => import('../../view/lease-view.component').then((file) => file.LeaseViewComponent),
};
