/*
 * Starts both frameworks on one page, in a fixed order. Error reporting comes before the other
 * steps, the legacy app is built before the platform, and the injector of the bootstrapped module
 * then serves the later steps.
 */
import { platformBrowser } from '@angular/platform-browser';
import { UpgradeModule } from '@angular/upgrade/static';
import type { ApiConfig } from '@app/core/config/api-config';
import { APP_CONFIG } from '@app/core/config/app-config.token';
import { addLoadingBar } from '@app/core/loading-bar/loading-bar.component';
import { FEATURES, FIND_FEATURES } from '@app/core/portals/feature';
import { trackReferrer } from '@app/core/tracking/track-referrer';
import { createLegacyApp } from '@legacy/core/legacy-app';
import { AppModule } from './app.module';
import { startErrorReporting } from './shell/errors/error-reporting';
import { foundFeatures, openFeatures } from './shell/portals/found-features';
import { SessionStartService } from './shell/start/session-start.service';
import { installTextFunctions } from './shell/start/text-functions';

/** The current generation starts first; the legacy one joins it and holds the outermost view. */
export async function bootstrap(config: ApiConfig): Promise<void> {
  startErrorReporting(config);
  trackReferrer();
  installTextFunctions();

  const legacyApp = createLegacyApp(config);
  const platform = platformBrowser([
    { provide: APP_CONFIG, useValue: config },
    // A phone app has all files with it, and is sent links and notifications before anybody signs in.
    { provide: FEATURES, useValue: [...openFeatures, ...(window.isApp ? await foundFeatures() : [])] },
    { provide: FIND_FEATURES, useValue: window.isApp ? async () => [] : foundFeatures },
  ]);
  const { injector } = await platform.bootstrapModule(AppModule);
  // Needs the injector from the line above. With strictDi the legacy code must annotate its
  // injected dependencies, or AngularJS refuses to run it.
  injector.get(UpgradeModule).bootstrap(document.body, [legacyApp], { strictDi: true });
  addLoadingBar(injector);
  await injector.get(SessionStartService).start();
  // Imported on demand, so a browser doesn't ask for this code here, and only after the session
  // start has succeeded, since a rejected start ends the function before it.
  if (window.isApp) injector.get((await import('./shell/mobile/native.service')).NativeService).init();
}
