/*
 * Puts together the AngularJS module for the owner's pages from the downgraded dashboard, the
 * router's frame state and the shared messenger routes; its own component has an empty template
 * and draws nothing.
 */
import { OwnerDashboardComponent } from '@app/shell/owner/owner-dashboard.component';
import angular from 'angular';
import { sharedOldMessengerRouting } from '../../messenger/messenger-routing';
import { dashboardModule, routingModule } from '../role-shell';

export const ownerModule = angular
  .module('OwnerModule', [
    dashboardModule('GEN2OwnerDashboardModule', 'gen2OwnerDashboard', OwnerDashboardComponent).name,
    routingModule('OwnerRouting', 'gen2-owner-dashboard').name,
    sharedOldMessengerRouting.name,
  ])
  .component('ownerAppComponent', { template: '' });
