/*
 * Describes the add and edit states of the maintenance form, once for each role. form takes only
 * the component loader and wraps it in the same two states, so addresses and permissions cannot
 * drift apart between the roles. Both results use the same state names, and UI-Router wants names
 * to be unique, so a router can register just one of the two.
 */
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { formPageState } from '@app/shell/frame/form-page-state';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { MaintenanceRoute } from '../api/maintenance-route';

/** The same addresses lead each role to its own form. `section` opens it at one of its parts. */
const form = (loadComponent: NgHybridStateDeclaration['loadComponent']): { states: NgHybridStateDeclaration[] } => ({
  states: [
    {
      name: 'maintenance-add',
      parent: 'app.root',
      url: `${MaintenanceRoute.Add}?property_id`,
      loadComponent,
      ...formPageState(PermissionSection.Workorders, PermissionAction.Create),
    },
    {
      name: 'maintenance-edit',
      parent: 'app.root',
      url: `${MaintenanceRoute.Edit(':id')}?section`,
      loadComponent,
      ...formPageState(PermissionSection.Workorders, PermissionAction.Edit),
    },
  ],
});

/**
 * The import sits inside a function, so the component's code is fetched when the loader is called
 * and not when the states are declared.
 */
export const landlordForm = form(() => import('./maintenance-edit.component').then((file) => file.MaintenanceEditComponent));
export const professionalForm = form(() => import('./maintenance-pro-edit.component').then((file) => file.MaintenanceProEditComponent));
