/*
 * Declares the router states of the wizard and of the scenario page, all built by one helper that
 * gives them the same parent, the property_id parameter and the permission to create work orders.
 * The three wizard states share one name and one address, so a router can take in just one of
 * them: whoever registers them must choose by role first.
 */
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { formPageState } from '@app/shell/frame/form-page-state';
import { PageSettings } from '@app/shell/frame/page-settings';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { MaintenanceRoute } from '../api/maintenance-route';

/**
 * The property_id is an optional query parameter, so the address also works without it. The
 * scenario state gives no settings, and undefined is passed on.
 */
const page = (name: string, url: string, pageSettings?: PageSettings) => ({
  name,
  parent: 'app.root',
  url: `${url}?property_id`,
  ...formPageState(PermissionSection.Workorders, PermissionAction.Create, pageSettings),
});

/** The same address leads each role to its own. */
const wizard = (loadComponent: NgHybridStateDeclaration['loadComponent']): { states: NgHybridStateDeclaration[] } => ({
  states: [
    {
      ...page('maintenance-wizard', MaintenanceRoute.Wizard, new PageSettings({ isBreadCrumbs: false, isIgnoreContainerOnMobile: false })),
      loadComponent,
    },
  ],
});

/**
 * The import runs when the state is loaded, so a landlord doesn't fetch the wizards of the other
 * roles.
 */
export const landlordWizard = wizard(() =>
  import('./landlord-maintenance-wizard.component').then((file) => file.LandlordMaintenanceWizardComponent),
);
export const tenantWizard = wizard(() =>
  import('./tenant-maintenance-wizard.component').then((file) => file.TenantMaintenanceWizardComponent),
);
export const professionalWizard = wizard(() =>
  import('./professional-maintenance-wizard.component').then((file) => file.ProfessionalMaintenanceWizardComponent),
);

export const scenario: { states: NgHybridStateDeclaration[] } = {
  states: [
    {
      ...page('maintenance-scenario', MaintenanceRoute.Scenario),
      loadComponent: () => import('./maintenance-scenario.component').then((file) => file.MaintenanceScenarioComponent),
    },
  ],
};
