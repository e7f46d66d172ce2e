import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { FlaggedRoute } from './api/moderation-route';
import { flaggedListingFilter, flaggedProfileFilter } from './flagged/flagged.filters';

interface States {
  states: NgHybridStateDeclaration[];
}

export const flaggedStates: States = {
  states: [
    { name: 'flagged', parent: 'app.root', url: FlaggedRoute.Main, abstract: true },
    {
      name: 'flagged.listings',
      url: `/listings${flaggedListingFilter.url}`,
      params: flaggedListingFilter.params,
      loadComponent: () => import('./flagged/flagged-listing-list.component').then((file) => file.FlaggedListingListComponent),
    },
    {
      name: 'flagged.profiles',
      url: `/{kind:renter_profiles|business_profiles}${flaggedProfileFilter.url}`,
      params: flaggedProfileFilter.params,
      loadComponent: () => import('./flagged/flagged-profile-list.component').then((file) => file.FlaggedProfileListComponent),
    },
  ],
};
