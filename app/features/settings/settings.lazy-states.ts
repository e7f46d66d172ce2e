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
    everyone: [{ name: 'gen2account_settings', parent: 'app.root', url: '/settings/account', abstract: true }],
    landlord: settings,
    tenant: settings,
    owner: settings,
    professional: settings,
  },
};
