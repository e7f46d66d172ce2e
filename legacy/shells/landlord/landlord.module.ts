import { downgradeComponent } from '@angular/upgrade/static';
import { LandlordDashboardComponent } from '@app/shell/landlord/landlord-dashboard.component';
import angular from 'angular';
import { landlordRouting } from './landlord.routing';

const dashboardModule = angular
  .module('GEN2LandlordDashboardModule', [])
  .directive('gen2LandlordDashboard', downgradeComponent({ component: LandlordDashboardComponent, propagateDigest: false }));

export const landlordModule = angular.module('LandlordModule', [dashboardModule.name, landlordRouting.name]);
