/*
 * Offers the link component to legacy templates as `routerLink`. The wrapper lets it match as an
 * attribute, so that it can sit on an existing anchor or button.
 */
import { downgradeComponent } from '@angular/upgrade/static';
import { downgradeDirective } from '../legacy/downgrade-directive';
import type { LegacyBridge } from '../legacy/legacy-bridge';
import { RouterLinkComponent } from './router-link.component';

export const bridge: LegacyBridge = {
  module: 'GEN2RouteLinkModule',
  directives: { routerLink: downgradeDirective(downgradeComponent({ component: RouterLinkComponent })) },
};
