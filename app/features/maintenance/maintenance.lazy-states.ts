/*
 * Declares what maintenance adds to each portal: the lazily loaded states, the landlord's settings
 * links and the navigation entries. The small builders take the name of an export, so one states
 * module can serve several portals, each with its own variant. They run once, as `feature` is
 * built, but only hand `lazyStates` a loader; the import itself waits until that loader is called.
 */
import { FeatureFlagKey } from '@app/back-office/system/api/feature-flag-key';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import type { Feature } from '@app/core/portals/feature';
import { lazyStates } from '@app/core/portals/lazy-states';
import { NavigationMainGroup } from '@app/core/portals/navigation';
import { MaintenanceBoardRoute, MaintenanceRecurringRoute, MaintenanceRoute, MaintenanceSettingsRoute } from './api/maintenance-route';

/**
 * Shared by the landlord's three main entries; the create entry goes to the `create-new` group
 * instead.
 */
const group = NavigationMainGroup.Maintenance;
const section = PermissionSection.Workorders;
/**
 * One object serves tenant, owner and professional alike, so a change here reaches all three.
 * Unlike the landlord's entries it names neither a group nor a permission section.
 */
const requests = { place: 2, icon: 'ri-tools-line', label: $localize`Requests`, route: MaintenanceRoute.List, test: 'maintenance-item' };

/**
 * The union of names keeps `file[name]` checked by the compiler: a further portal needs both the
 * export in the states module and its name here.
 */
const list = (name: 'landlordList' | 'tenantList' | 'ownerList' | 'professionalList') =>
  lazyStates('workorders', MaintenanceRoute.Main, () => import('./list/maintenance-list.states').then((file) => file[name]));
const wizard = (name: 'landlordWizard' | 'tenantWizard' | 'professionalWizard') =>
  lazyStates('maintenance-wizard', MaintenanceRoute.Wizard, () => import('./wizard/maintenance-wizard.states').then((file) => file[name]));
/**
 * Comes from the same module as the wizards. An ES module is evaluated once, so loading both costs
 * no second evaluation.
 */
const scenario = lazyStates('maintenance-scenario', MaintenanceRoute.Scenario, () =>
  import('./wizard/maintenance-wizard.states').then((file) => file.scenario),
);

/**
 * Gives two states, for adding and editing, so callers have to spread the result into their list.
 */
const form = (name: 'landlordForm' | 'professionalForm') => {
  // One loader for both states: whichever is entered first brings in the module, and both get the
  // same export.
  const load = () => import('./form/maintenance-form.states').then((file) => file[name]);
  return [lazyStates('maintenance-add', MaintenanceRoute.Add, load), lazyStates('maintenance-edit', MaintenanceRoute.Edit(''), load)];
};

const board = (name: 'landlordBoard' | 'professionalBoard') =>
  lazyStates('maintenance-board', MaintenanceBoardRoute.Main, () => import('./board/maintenance-board.states').then((file) => file[name]));

/**
 * Yields the module itself instead of one named export, as the landlord's settings states do, so
 * `lazyStates` has to cope with both shapes.
 */
const recurring = lazyStates(
  'maintenance-recurring',
  MaintenanceRecurringRoute.Main,
  () => import('./recurring/maintenance-recurring.states'),
);

/**
 * States and navigation are listed separately and nothing here ties them together. The
 * professional portal, for instance, has board states but no board entry, and the landlord's board
 * entry depends on a feature flag while its states do not.
 */
export const feature: Feature = {
  states: {
    landlord: [
      list('landlordList'),
      board('landlordBoard'),
      recurring,
      scenario,
      wizard('landlordWizard'),
      ...form('landlordForm'),
      lazyStates('settings_maintenance', MaintenanceSettingsRoute.Main, () => import('./settings/maintenance-settings.states')),
    ],
    tenant: [list('tenantList'), wizard('tenantWizard')],
    owner: [list('ownerList')],
    professional: [list('professionalList'), board('professionalBoard'), wizard('professionalWizard'), ...form('professionalForm')],
  },
  settings: {
    landlord: [
      {
        place: 7,
        icon: 'ri-tools-line',
        title: $localize`Maintenance`,
        description: $localize`Who gets new requests, and what tenants, Service Pros and owners see of them.`,
        test: 'maintenance',
        links: [
          {
            label: $localize`Request settings`,
            route: MaintenanceSettingsRoute.Request,
            section: PermissionSection.Requests,
            test: 'maintenance-request',
          },
          {
            label: $localize`Automation settings`,
            route: MaintenanceSettingsRoute.Automation,
            section: PermissionSection.Requests,
            test: 'maintenance-automation',
          },
        ],
      },
    ],
  },
  navigation: {
    landlord: [
      { group, place: 1, label: $localize`Requests`, route: MaintenanceRoute.List, section },
      { group, place: 2, label: $localize`Board`, route: MaintenanceBoardRoute.List, section, flag: FeatureFlagKey.RequestBoard },
      { group, place: 3, label: $localize`Recurring`, route: MaintenanceRecurringRoute.List, section },
      {
        group: 'create-new',
        place: 7,
        icon: 'ri-tools-line',
        label: $localize`Maintenance request`,
        route: MaintenanceRoute.Add,
        section,
        action: PermissionAction.Create,
      },
    ],
    tenant: [requests],
    owner: [requests],
    professional: [requests],
  },
};
