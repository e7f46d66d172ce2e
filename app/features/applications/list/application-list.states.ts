/*
 * Declares the route of a renter's list, whose address and parameters both come from the list's
 * filter and therefore always match.
 */
import { PageSettings } from '@app/shell/frame/page-settings';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { ApplicationRoute } from '../api/application-route';
import { applicationListFilter } from './application-list.filter';

export const states: NgHybridStateDeclaration[] = [
  {
    name: 'applications',
    parent: 'app.root',
    url: `${ApplicationRoute.List}${applicationListFilter.url}`,
    params: applicationListFilter.params,
    data: { pageSettings: new PageSettings({ isMobileNavigation: true, isIgnoreContainerOnMobile: false }) },
    // The component is imported only when this is called, which keeps it out of the code loaded at
    // first.
    loadComponent: () => import('./application-list.component').then((file) => file.ApplicationListComponent),
  },
];
