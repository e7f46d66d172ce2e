import { PlainDashboardComponent } from '@app/shell/plain/plain-dashboard.component';
import angular from 'angular';
import { sharedOldMessengerRouting } from '../../messenger/messenger-routing';
import { dashboardModule, routingModule } from '../role-shell';

export const ownerModule = angular
  .module('OwnerModule', [
    dashboardModule('GEN2OwnerDashboardModule', 'gen2OwnerDashboard', PlainDashboardComponent).name,
    routingModule('OwnerRouting', 'gen2-owner-dashboard').name,
    sharedOldMessengerRouting.name,
  ])
  .component('ownerAppComponent', { template: '' });
