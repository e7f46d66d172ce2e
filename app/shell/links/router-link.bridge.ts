/*
 * Makes the Angular router link usable in AngularJS templates as routerLink: the component is
 * downgraded first, and the result adapted as a directive.
 */
import { downgradeComponent } from '@angular/upgrade/static';
import { downgradeDirective } from '../frame/downgrade-directive';
import type { LegacyBridge } from '../start/legacy-bridge';
import { RouterLinkComponent } from './router-link.component';

export const bridge: LegacyBridge = {
  module: 'GEN2RouteLinkModule',
  directives: { routerLink: downgradeDirective(downgradeComponent({ component: RouterLinkComponent })) },
};
