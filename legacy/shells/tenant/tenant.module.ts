/*
 * Puts together the AngularJS module for the tenant role: the dashboard component, routing that
 * gets the element name gen2-tenant-dashboard, and the shared messenger routes.
 */
import { TenantDashboardComponent } from '@app/shell/tenant/tenant-dashboard.component';
import angular from 'angular';
import { sharedOldMessengerRouting } from '../../messenger/messenger-routing';
import { dashboardModule, routingModule } from '../role-shell';

export const tenantModule = angular
  .module('TenantModule', [
    dashboardModule('GEN2TenantDashboardModule', 'gen2TenantDashboard', TenantDashboardComponent).name,
    routingModule('TenantRouting', 'gen2-tenant-dashboard').name,
    sharedOldMessengerRouting.name,
  ])
  .component('tenantAppComponent', { template: '' });
