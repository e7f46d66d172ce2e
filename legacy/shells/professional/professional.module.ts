import { PlainDashboardComponent } from '@app/shell/plain/plain-dashboard.component';
import angular from 'angular';
import { dashboardModule, routingModule } from '../role-shell';

export const professionalModule = angular
  .module('ProfessionalModule', [
    dashboardModule('GEN2ProfessionalDashboardModule', 'gen2ProfessionalDashboard', PlainDashboardComponent).name,
    routingModule('ProfessionalRouting', 'gen2-professional-dashboard').name,
  ])
  .component('professionalAppComponent', { template: '' });
