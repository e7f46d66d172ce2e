import type { Feature } from '@app/core/portals/feature';

const settings = [
  { name: 'settings', parent: 'app.root', url: '/settings', abstract: true },
  {
    name: 'settings.list',
    url: '',
    loadComponent: () => import('./list/settings-list.component').then((file) => file.SettingsListComponent),
  },
];

export const feature: Feature = {
  states: {
    landlord: settings,
    tenant: settings,
    owner: settings,
    professional: settings,
    staff: settings,
  },
};
