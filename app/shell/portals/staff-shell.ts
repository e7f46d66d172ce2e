import { downgradeComponent } from '@angular/upgrade/static';
import type { StateRegistry } from '@uirouter/core';
import angular, { type auto } from 'angular';
import { AdminDashboardComponent } from '@app/back-office/shell/shared/admin-dashboard.component';
import { rootState } from './root-state';

/** The legacy generation has no shell for staff: their portal gives the router a frame of its own. */
export function registerStaffShell($injector: auto.IInjectorService): void {
  const dashboardModule = angular
    .module('GEN2StaffDashboardModule', [])
    .directive('gen2StaffDashboard', downgradeComponent({ component: AdminDashboardComponent, propagateDigest: false }));
  $injector.loadNewModules([dashboardModule.name]);

  const states = $injector.get<StateRegistry>('$stateRegistry');
  if (!states.get('app.root')) states.register(rootState('gen2-staff-dashboard'));
}
