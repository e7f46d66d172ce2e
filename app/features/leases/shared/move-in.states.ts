/*
 * Declares the routes for moving a tenant in, once below the tenants and once below the leases of
 * a home. Each pair has a scenario page and a wizard, and the scenario carries the name of its
 * wizard as the state for phones. That name must stay equal to the one the wizard is declared
 * with.
 */
import { guardHook } from '@app/core/guards/guard-hook';
import { PermissionGuard } from '@app/core/permissions/guards/permission.guard';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { formPageState } from '@app/shell/frame/form-page-state';
import { PageSettings } from '@app/shell/frame/page-settings';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { LeaseScenarioMobileRedirect } from '../scenario/lease-scenario-mobile-redirect';
import { LeaseScenarioMobileGuard } from '../scenario/lease-scenario-mobile.guard';

const allowed = (pageSettings?: PageSettings) => formPageState(PermissionSection.Leases, PermissionAction.Create, pageSettings);

/**
 * Only `data` is taken from `allowed`, to add the redirect to it. `onEnter` is set here, so the
 * permission guard has to be listed beside the one for phones.
 */
const scenario = (name: string, url: string, phoneState: string): NgHybridStateDeclaration => ({
  name,
  url: `${url}`,
  loadComponent: () => import('../scenario/lease-scenario.component').then((file) => file.LeaseScenarioComponent),
  data: { ...allowed().data, scenarioRedirect: new LeaseScenarioMobileRedirect(phoneState) },
  onEnter: guardHook([PermissionGuard, LeaseScenarioMobileGuard]),
});

/**
 * As `lease_id` is dynamic, the router does not reload the state when only that parameter changes,
 * and the wizard on the page is kept. What `allowed` returns is spread last and would win over an
 * equal key above it.
 */
const wizard = (name: string, url: string): NgHybridStateDeclaration => ({
  name,
  url: `${url}?lease_id`,
  params: { lease_id: { dynamic: true } },
  loadComponent: () => import('../wizard/lease-wizard.component').then((file) => file.LeaseWizardComponent),
  ...allowed(new PageSettings({ isBreadCrumbs: false })),
});

/** Below the state of the landlord's tenants. */
export const tenantMoveInStates: NgHybridStateDeclaration[] = [
  scenario('tenants.scenario', '/{id:[0-9]+}/scenario', 'tenants.movein_wizard'),
  wizard('tenants.movein_wizard', '/{id:[0-9]+}/movein_wizard'),
];

/** Below that of the leases of a home. */
export const unitMoveInStates: NgHybridStateDeclaration[] = [
  scenario('leases.scenario', '/scenario', 'leases.wizard_new'),
  wizard('leases.wizard_new', '/wizard'),
];
