/*
 * Registers the settings list under one address for five roles, which share the same array of
 * states, so a change to it reaches all of them.
 */
import type { Feature } from '@app/core/portals/feature';
import { PageSettings } from '@app/shell/frame/page-settings';

/**
 * An abstract state can't be entered itself; the child's empty url makes "/settings" open the
 * list.
 */
const settings = [
  { name: 'settings', parent: 'app.root', url: '/settings', abstract: true },
  {
    name: 'settings.list',
    url: '',
    data: { pageSettings: new PageSettings({ isIgnoreContainerOnMobile: false }) },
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
