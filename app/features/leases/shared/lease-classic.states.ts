import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { formPageState } from '@app/shell/frame/form-page-state';
import { PageSettings } from '@app/shell/frame/page-settings';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';

const settings = new PageSettings({ isBreadCrumbs: false });

/** Below the state of the leases of a home. */
export const renewState: NgHybridStateDeclaration = {
  name: 'leases.renew',
  url: '/classic/{lease_id:[0-9]+}/renew?category_id',
  params: { category_id: { dynamic: true } },
  loadComponent: () => import('../form/lease-classic-renew.component').then((file) => file.LeaseClassicRenewComponent),
  ...formPageState(PermissionSection.Leases, PermissionAction.Create, settings),
};

/** A new lease is stored with its first part, and edited from then on. It may begin with an application. */
const classic = (name: string, url: string): NgHybridStateDeclaration => ({
  name,
  url: `${url}?lease_id&category_id&application_id&action_type`,
  params: { lease_id: { dynamic: true }, category_id: { dynamic: true } },
  loadComponent: () => import('../form/lease-classic-form.component').then((file) => file.LeaseClassicFormComponent),
  ...formPageState(PermissionSection.Leases, PermissionAction.Edit, settings),
});

/** Below the state of the landlord's tenants. */
export const tenantClassicState = classic('tenants.movein_classic', '/{id:[0-9]+}/movein_classic');
/** Below that of the leases of a home. */
export const unitClassicState = classic('leases.classic', '/classic');
