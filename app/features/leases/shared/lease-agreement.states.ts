/*
 * Declares the route to the wizard for a lease agreement, whose code is loaded when the state is
 * first opened. Both ids in the url must be digits, the query parameter may be absent, and the
 * state is set up with the right to edit leases.
 */
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { formPageState } from '@app/shell/frame/form-page-state';
import { PageSettings } from '@app/shell/frame/page-settings';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';

/** Below the state of the landlord's tenants, as the page of the lease. */
export const leaseAgreementState: NgHybridStateDeclaration = {
  name: 'tenants.leasesAgreement',
  url: '/{id:[0-9]+}/leases/{lease_id:[0-9]+}/agreement?is_template_used',
  loadComponent: () => import('../agreements/lease-agreement-wizard.component').then((file) => file.LeaseAgreementWizardComponent),
  ...formPageState(PermissionSection.Leases, PermissionAction.Edit, new PageSettings({ isBreadCrumbs: false })),
};
