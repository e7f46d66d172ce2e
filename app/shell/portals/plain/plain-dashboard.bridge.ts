/*
 * Makes the Angular frame usable as a directive in AngularJS templates, under the module name
 * given here.
 */
import { downgradeComponent } from '@angular/upgrade/static';
import type { LegacyBridge } from '../../start/legacy-bridge';
import { PlainDashboardComponent } from './plain-dashboard.component';

export const bridge: LegacyBridge = {
  module: 'GEN2PlainDashboardModule',
  directives: { gen2PlainDashboard: downgradeComponent({ component: PlainDashboardComponent }) },
};
