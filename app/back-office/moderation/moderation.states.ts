/*
 * Declares the routes for flagged listings and profiles and for reviews, as two separate sets that
 * can be registered one without the other. Each set has an abstract parent that only holds the
 * base URL, and children that add their part and load their component on first visit.
 */
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { FlaggedRoute, ReviewRoute } from './api/moderation-route';
import { flaggedListingFilter, flaggedProfileFilter } from './flagged/flagged.filters';
import { reviewFilter } from './reviews/review.filter';

interface States {
  states: NgHybridStateDeclaration[];
}

/**
 * One component serves both kinds of profile: the URL admits just the two names in the pattern and
 * passes the match on as kind.
 */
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

/**
 * The int type lets /reviews/11 match the view and hands on 11 as a number, while /reviews/abc
 * does not match it.
 */
export const reviewStates: States = {
  states: [
    { name: 'reviews', parent: 'app.root', url: ReviewRoute.Main, abstract: true },
    {
      name: 'reviews.list',
      url: reviewFilter.url,
      params: reviewFilter.params,
      loadComponent: () => import('./reviews/review-list.component').then((file) => file.ReviewListComponent),
    },
    {
      name: 'reviews.view',
      url: '/{id:int}',
      loadComponent: () => import('./reviews/review-view.component').then((file) => file.ReviewViewComponent),
    },
  ],
};
