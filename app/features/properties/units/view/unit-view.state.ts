/*
 * Registers the unit page route. The tab defaults to the profile and is dynamic, so switching tabs
 * does not reload the state.
 */
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { UnitViewTab } from '../../api/property-route';

export const unitViewState: NgHybridStateDeclaration = {
  name: 'units.view',
  url: '/:id/property/:property_id/view/:tab',
  params: { tab: { value: UnitViewTab.Profile, dynamic: true } },
  loadComponent: () => import('./unit-view.component').then((file) => file.UnitViewComponent),
};
