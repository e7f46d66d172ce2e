/*
 * Puts together the AngularJS module for the professional's pages: a downgraded Angular dashboard,
 * the frame state registered when the module starts, and the same messenger routes that the
 * owner's module requires. Its own component draws nothing.
 */
import { ProfessionalDashboardComponent } from '@app/shell/professional/professional-dashboard.component';
import angular from 'angular';
import { sharedOldMessengerRouting } from '../../messenger/messenger-routing';
import { dashboardModule, routingModule } from '../role-shell';

export const professionalModule = angular
  .module('ProfessionalModule', [
    dashboardModule('GEN2ProfessionalDashboardModule', 'gen2ProfessionalDashboard', ProfessionalDashboardComponent).name,
    routingModule('ProfessionalRouting', 'gen2-professional-dashboard').name,
    sharedOldMessengerRouting.name,
  ])
  .component('professionalAppComponent', { template: '' });
