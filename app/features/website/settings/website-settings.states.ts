/*
 * Declares the router states of the site's settings: an abstract parent that owns the address, and
 * one child for each tab. A tab's component is imported when its state is entered, so opening one
 * tab doesn't load the others.
 */
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { WebsiteRoute, WebsiteTab } from '../api/website-route';

/**
 * The name before the dot makes a state the child of `settings_website`, and its url is appended
 * to the parent's. The child with the empty url catches the bare address and passes it on to the
 * domain tab.
 */
export const states: NgHybridStateDeclaration[] = [
  { name: 'settings_website', parent: 'app.root', url: WebsiteRoute.Main, abstract: true },
  { name: 'settings_website.main', url: '', redirectTo: 'settings_website.domain' },
  {
    name: 'settings_website.domain',
    url: `/${WebsiteTab.Domain}`,
    loadComponent: () => import('./domain/website-tab-domain.component').then((file) => file.WebsiteTabDomainComponent),
  },
  {
    name: 'settings_website.configuration',
    url: `/${WebsiteTab.Configuration}`,
    loadComponent: () =>
      import('./configuration/website-tab-configuration.component').then((file) => file.WebsiteTabConfigurationComponent),
  },
  {
    name: 'settings_website.contact',
    url: `/${WebsiteTab.Contact}`,
    loadComponent: () => import('./contact/website-tab-contact.component').then((file) => file.WebsiteTabContactComponent),
  },
];
