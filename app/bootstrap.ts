import { setAngularJSGlobal } from '@angular/upgrade/static';
import type { ApiConfig } from '@app/core/config/api-config';
import { trackReferrer } from '@app/core/tracking/track-referrer';
import angular from 'angular';
import { startErrorReporting } from './shell/errors/error-reporting';
import { installTextFunctions } from './shell/start/text-functions';

export async function bootstrap(config: ApiConfig): Promise<void> {
  setAngularJSGlobal(angular);
  startErrorReporting(config);
  trackReferrer();
  installTextFunctions();

  // No sooner: modules of screens read `window.company` while they load.
  const [{ startGenerations }, features] = await Promise.all([
    import('./generations'),
    import('./shell/portals/found-features').then((file) => file.foundFeatures()),
  ]);
  await startGenerations(config, features);
}
