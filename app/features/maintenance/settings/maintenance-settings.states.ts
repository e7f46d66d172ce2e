/*
 * Declares the two settings pages under an abstract state that can't be opened itself. Their urls
 * are appended to its own, and the component of a page is imported only when that page is opened.
 */
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { MaintenanceSettingsRoute } from '../api/maintenance-route';

export const states: NgHybridStateDeclaration[] = [
  { name: 'settings_maintenance', parent: 'app.root', url: MaintenanceSettingsRoute.Main, abstract: true },
  {
    name: 'settings_maintenance.request',
    url: '/request',
    loadComponent: () => import('./maintenance-settings-request.component').then((file) => file.MaintenanceSettingsRequestComponent),
  },
  {
    name: 'settings_maintenance.automation',
    url: '/automation',
    loadComponent: () => import('./maintenance-settings-automation.component').then((file) => file.MaintenanceSettingsAutomationComponent),
  },
];
