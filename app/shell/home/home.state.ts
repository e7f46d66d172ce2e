import { HomeRoute } from '@app/core/links/home-route';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { PageSettings } from '../frame/page-settings';
import { HomeComponent } from './home.component';

/** Addresses without a state lead here as well. */
export const homeState: NgHybridStateDeclaration = {
  name: 'home.main',
  // Of a page with sections.
  url: `${HomeRoute.Main}?tab&page`,
  params: { tab: { dynamic: true }, page: { dynamic: true } },
  component: HomeComponent,
  data: { pageSettings: new PageSettings({ isMobileNavigation: true, isIgnoreContainerOnMobile: false }) },
};
