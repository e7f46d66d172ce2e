import { setAngularJSGlobal } from '@angular/upgrade/static';
import angular from 'angular';
import type { ApiConfig } from './shell/config/api-config';
import { startErrorReporting } from './shell/errors/error-reporting';
import { installTextFunctions } from './shell/start/text-functions';
import { trackReferrer } from './shell/start/track-referrer';

export async function bootstrap(config: ApiConfig): Promise<void> {
  setAngularJSGlobal(angular);
  startErrorReporting(config);
  trackReferrer();
  installTextFunctions();

  // No sooner: modules of screens read `window.company` while they load.
  const { startGenerations } = await import('./generations');
  await startGenerations(config);
}
