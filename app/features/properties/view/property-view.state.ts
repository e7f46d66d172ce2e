import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { PropertyViewTab } from '../api/property-route';

export const propertyViewState: NgHybridStateDeclaration = {
  name: 'property.view',
  url: '/:id/view/:tab?redirectUrl',
  params: { tab: { value: PropertyViewTab.Profile, dynamic: true } },
  loadComponent: () => import('./property-view.component').then((file) => file.PropertyViewComponent),
};
