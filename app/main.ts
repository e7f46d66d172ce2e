// First of all: the host answers while the rest of this file runs.
import { askedConfig } from '@app/core/config/asked-config';
import 'zone.js';
import '@angular/localize/init';
// AngularJS puts itself on the page here, before the bridge that looks for it is loaded.
import angular from 'angular';
import { Company } from '@frontend/global/company/company';
import { deviceId } from './shell/start/device-id';
import { showStartFailure } from './shell/start/start-failure';
import { leaveUnreadableAddress } from './shell/start/unreadable-address';

// Nothing here waits outside a function: the release would keep each step in a file of its own.
void start();

async function start(): Promise<void> {
  try {
    const [config] = await Promise.all([
      askedConfig,
      // The frameworks can run before it is known whose page it is.
      import('@angular/upgrade/static').then(({ setAngularJSGlobal }) => setAngularJSGlobal(angular)),
      // The browser's storage takes its time too, when it is first opened.
      Promise.resolve(window.mobile?.onDeviceReady()).then(() => (window.deviceUUID = deviceId())),
    ]);
    const { organizations } = config;
    window.company = new Company(window.mobile?.companyId() ?? Company.getIdByHostOrDefault(location.host, organizations), organizations);
    document.documentElement.dataset['brand'] = window.company.id;
    leaveUnreadableAddress();
    // No sooner: modules of screens read `window.company` while they load.
    const { bootstrap } = await import('./bootstrap');
    await bootstrap(config);
  } catch (error) {
    console.error('Error bootstrapping AppModule', error);
    showStartFailure(error);
  }
}
