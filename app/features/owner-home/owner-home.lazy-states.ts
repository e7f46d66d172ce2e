/*
 * Registers the owner's property list, its navigation entry and the home page, with both
 * components imported only on demand. Page and sort are dynamic, so changing them does not enter
 * the state anew.
 */
import type { Feature } from '@app/core/portals/feature';

export const feature: Feature = {
  states: {
    owner: [
      {
        name: 'owner_property',
        parent: 'app.root',
        url: '/property?page&sort',
        params: { page: { dynamic: true }, sort: { dynamic: true } },
        loadComponent: () => import('./properties/property-list.component').then((file) => file.PropertyListComponent),
      },
    ],
  },
  navigation: { owner: [{ place: 0.5, icon: 'ri-building-line', label: $localize`Properties`, route: '/property' }] },
  home: { owner: () => import('./home/owner-home.component').then((file) => file.OwnerHomeComponent) },
};
