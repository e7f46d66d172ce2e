import type { Feature } from '@app/core/portals/feature';

const integrations = {
  name: 'gen2account_settings.integrations',
  url: '/integrations',
  loadComponent: () => import('./integrations-page.component').then((file) => file.IntegrationsPageComponent),
};
const listen = () => import('./api/calendar-socket.service').then((file) => file.CalendarSocketService);

export const feature: Feature = {
  states: { landlord: [integrations], professional: [integrations] },
  listeners: { landlord: [listen], professional: [listen] },
};
