/*
 * Puts together the AngularJS module for the landlord's pages: the dashboard element, the router's
 * frame state, messengerRouting and rateUsModule come in as required modules, and two components
 * are added. AngularJS finishes the run blocks of required modules first, so the frame state is
 * registered before launchRateUs() is called.
 */
import { LandlordDashboardComponent } from '@app/shell/landlord/landlord-dashboard.component';
import angular from 'angular';
import { messengerRouting } from '../../messenger/messenger-routing';
import { rateUsModule } from '../../widgets/gestures/rate-us.module';
import type { RateUsService } from '../../widgets/gestures/rate-us.service';
import { dashboardModule, routingModule } from '../role-shell';
import { landlordAppComponent } from './landlord-app.component';
import { permissionActionPopover } from './permission-action-popover.component';

/** Both features are brought up to date on every page, without loading it again. */
const featureFlagGlobalSync = [
  { feature: 'global_search', reload: false },
  { feature: 'mobile_rate_us', reload: false },
];

/**
 * Requirements are listed by name, hence .name; importing or calling what makes them has
 * registered them by then.
 */
export const landlordModule = angular
  .module('LandlordModule', [
    dashboardModule('GEN2LandlordDashboardModule', 'gen2LandlordDashboard', LandlordDashboardComponent).name,
    routingModule('LandlordRouting', 'gen2-landlord-dashboard', { featureFlagGlobalSync }).name,
    messengerRouting.name,
    rateUsModule.name,
  ])
  // Once a visit, whatever page it begins with.
  .run(['RateUsService', (rateUsService: RateUsService) => rateUsService.launchRateUs()])
  .component('landlordAppComponent', landlordAppComponent)
  .component('permissionActionPopover', permissionActionPopover);
