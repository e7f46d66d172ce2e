/*
 * Declares the routes of the application settings under one abstract parent, whose address begins
 * those of its children. The bare address redirects to the form tab.
 */
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { ApplicationSettingsTab, SettingsApplicationRoute } from '../api/settings-application-route';

export const states: NgHybridStateDeclaration[] = [
  {
    name: 'settings_applications',
    parent: 'app.root',
    url: SettingsApplicationRoute.Main,
    abstract: true,
  },
  { name: 'settings_applications.main', url: '', redirectTo: 'settings_applications.form' },
  {
    name: 'settings_applications.form',
    url: `/${ApplicationSettingsTab.Form}`,
    // The import runs when the state is entered, so the code of a tab isn't loaded before someone
    // opens it.
    loadComponent: () => import('./form/application-settings-form.component').then((file) => file.ApplicationSettingsFormComponent),
  },
  {
    name: 'settings_applications.terms',
    url: `/${ApplicationSettingsTab.Terms}`,
    loadComponent: () => import('./application-settings-terms.component').then((file) => file.ApplicationSettingsTermsComponent),
  },
  {
    name: 'settings_applications.fee',
    url: `/${ApplicationSettingsTab.Fee}`,
    loadComponent: () => import('./application-settings-fee.component').then((file) => file.ApplicationSettingsFeeComponent),
  },
];
