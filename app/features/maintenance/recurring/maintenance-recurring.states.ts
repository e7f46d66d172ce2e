/*
 * Maps the addresses of the recurring section to its screens: the list, the wizard and the view of
 * one series. They are children of an abstract state by their dotted names, so their urls are
 * appended to its url. Each component is imported when its state is first entered.
 */
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { formPageState } from '@app/shell/frame/form-page-state';
import { PageSettings } from '@app/shell/frame/page-settings';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { MaintenanceRecurringRoute } from '../api/maintenance-route';
import { maintenanceRecurringListFilter } from './list/maintenance-recurring-list.filter';

/**
 * Page settings for the wizard alone, handed to its state through formPageState.
 */
const wizard = new PageSettings({ isBreadCrumbs: false, isIgnoreContainerOnMobile: false });

/**
 * The list takes its url and params from the filter, so filter keys are declared there and not
 * here. In the view, the id matches digits only, and the dynamic tab parameter lets the tab change
 * without the state being entered again.
 */
export const states: NgHybridStateDeclaration[] = [
  { name: 'maintenance-recurring', parent: 'app.root', url: MaintenanceRecurringRoute.Main, abstract: true },
  {
    name: 'maintenance-recurring.list',
    url: maintenanceRecurringListFilter.url,
    params: maintenanceRecurringListFilter.params,
    loadComponent: () => import('./list/maintenance-recurring-list.component').then((file) => file.MaintenanceRecurringListComponent),
  },
  {
    name: 'maintenance-recurring.add',
    url: '/add?property_id',
    ...formPageState(PermissionSection.Workorders, PermissionAction.Create, wizard),
    loadComponent: () => import('./wizard/maintenance-recurring-wizard.component').then((file) => file.MaintenanceRecurringWizardComponent),
  },
  {
    name: 'maintenance-recurring.view',
    url: '/{id:[0-9]+}/view?tab',
    params: { tab: { dynamic: true } },
    loadComponent: () => import('./view/maintenance-recurring-view.component').then((file) => file.MaintenanceRecurringViewComponent),
  },
];
