import 'zone.js';
import '@angular/localize/init';
// AngularJS puts itself on the page here, before the bridge that looks for it is loaded.
import 'angular';
import { Company } from '@frontend/global/company/company';
import { loadApiConfig } from '@app/core/config/load-api-config';
import { deviceId } from './shell/start/device-id';
import { showStartFailure } from './shell/start/start-failure';
import { leaveUnreadableAddress } from './shell/start/unreadable-address';

try {
  const [config] = await Promise.all([loadApiConfig(), window.mobile?.onDeviceReady()]);
  const { organizations } = config;
  window.company = new Company(window.mobile?.companyId() ?? Company.getIdByHostOrDefault(location.host, organizations), organizations);
  document.documentElement.dataset['brand'] = window.company.id;
  window.deviceUUID = deviceId();
  leaveUnreadableAddress();
  // No sooner: modules of screens read `window.company` while they load.
  const { bootstrap } = await import('./bootstrap');
  await bootstrap(config);
} catch (error) {
  console.error('Error bootstrapping AppModule', error);
  showStartFailure(error);
}
