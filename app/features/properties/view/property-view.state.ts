/*
 * Declares the route of a property's page, with its id and tab in the address and the component
 * loaded on demand. The tab is dynamic, so changing it keeps the page, and the guard runs then
 * too.
 */
import { guardHook } from '@app/core/guards/guard-hook';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { PropertyViewTab } from '../api/property-route';
import { PropertyOwnersTabGuard } from './owners/property-owners-tab.guard';

export const propertyViewState: NgHybridStateDeclaration = {
  name: 'property.view',
  url: '/:id/view/:tab',
  params: { tab: { value: PropertyViewTab.Profile, dynamic: true } },
  onEnter: guardHook([PropertyOwnersTabGuard]),
  // Another tab stays within the state.
  onRetain: guardHook([PropertyOwnersTabGuard]),
  loadComponent: () => import('./property-view.component').then((file) => file.PropertyViewComponent),
};
