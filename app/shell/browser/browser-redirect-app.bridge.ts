/*
 * Offers the app invitation to AngularJS templates as a directive, importing the component only
 * when the bridge is called for.
 */
import { downgradeComponent } from '@angular/upgrade/static';
import type { LegacyBridge } from '@app/core/legacy/legacy-bridge';

export const lateBridge = async (): Promise<LegacyBridge> => {
  const { BrowserRedirectAppComponent } = await import('./browser-redirect-app.component');
  // Without digest propagation, an AngularJS digest does not trigger change detection in the
  // component.
  const gen2BrowserRedirectApp = downgradeComponent({ component: BrowserRedirectAppComponent, propagateDigest: false });
  return { module: 'GEN2BrowserRedirectAppModule', directives: { gen2BrowserRedirectApp } };
};
