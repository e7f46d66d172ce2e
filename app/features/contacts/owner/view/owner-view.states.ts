import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { OwnerTab } from '../api/owner-tab';

const id = '{id:[0-9]+}';

export const ownerViewStates: NgHybridStateDeclaration[] = [
  {
    name: 'owners.view',
    url: `/${id}/view?tab&page`,
    params: { tab: { dynamic: true }, page: { dynamic: true } },
    loadComponent: () => import('./owner-view.component').then((file) => file.OwnerViewComponent),
  },
  {
    name: 'owners.agreements',
    url: `/${id}/agreements`,
    redirectTo: (transition) => ({ state: 'owners.view', params: { ...transition.params(), tab: OwnerTab.Agreements } }),
  },
];
