import { downgradeComponent } from '@angular/upgrade/static';
import type { LegacyBridge } from '@app/core/legacy/legacy-bridge';
import { BrowserRedirectAppComponent } from './browser-redirect-app.component';

export const bridge: LegacyBridge = {
  module: 'GEN2BrowserRedirectAppModule',
  directives: { gen2BrowserRedirectApp: downgradeComponent({ component: BrowserRedirectAppComponent, propagateDigest: false }) },
};
