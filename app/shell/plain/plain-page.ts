import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { PageSettings } from '../frame/page-settings';

/** The state of a screen that has yet to be built, so that its address, its guards and the links to it can be tried. */
export function plainPage(state: NgHybridStateDeclaration): NgHybridStateDeclaration {
  const loadComponent = () => import('./plain-page.component').then((file) => file.PlainPageComponent);
  return { parent: 'app.root', loadComponent, ...state } as NgHybridStateDeclaration;
}

/** Data of a page that each role's header leads to. */
export const mainPage = { pageSettings: new PageSettings({ isMobileNavigation: true, isIgnoreContainerOnMobile: false }) };
