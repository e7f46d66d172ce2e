/*
 * Starts Angular, then hangs the AngularJS app into it, and last lets the session begin. The order
 * is fixed: the bridge comes from the injector that exists once the module has been bootstrapped.
 * A failure in an awaited step rejects the returned promise, so the caller can show it.
 */
import { platformBrowser } from '@angular/platform-browser';
import { UpgradeModule } from '@angular/upgrade/static';
import type { ApiConfig } from '@app/core/config/api-config';
import { APP_CONFIG } from '@app/core/config/app-config.token';
import { addLoadingBar } from '@app/core/loading-bar/loading-bar.component';
import { FEATURES, type Feature } from '@app/core/portals/feature';
import { createLegacyApp } from '@legacy/core/legacy-app';
import { AppModule } from './app.module';
import { SessionStartService } from './shell/start/session-start.service';

/** The current generation starts first; the legacy one joins it and holds the outermost view. */
export async function startGenerations(config: ApiConfig, features: Feature[]): Promise<void> {
  const legacyApp = createLegacyApp(config);
  // Provided at the platform, above the module, so both values are there while `AppModule` itself
  // is being built.
  const platform = platformBrowser([
    { provide: APP_CONFIG, useValue: config },
    { provide: FEATURES, useValue: features },
  ]);
  const { injector } = await platform.bootstrapModule(AppModule);
  // With `strictDi`, AngularJS throws for a function whose dependencies are not annotated, instead
  // of guessing them from parameter names.
  injector.get(UpgradeModule).bootstrap(document.body, [legacyApp], { strictDi: true });
  addLoadingBar(injector);
  await injector.get(SessionStartService).start();
}
