/*
 * Declares the pages for searching and for viewing one listing, both under an abstract parent that
 * supplies the base address. The search page takes its query keys from the widget, so the address
 * and the parameter settings cover the same names. Its guard runs on entering the search, not the
 * view.
 */
import { guardHook } from '@app/core/guards/guard-hook';
import { PageSettings } from '@app/shell/frame/page-settings';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { queryKeys } from '@widgets/listing-search/query-params';
import { ListingSearchRoute } from './api/listing-search-route';
import { DormlySearchRedirectGuard } from './dormly-search-redirect.guard';

/**
 * The router doesn't re-enter a state when a dynamic parameter changes; otherwise a new filter in
 * the address would mount the widget afresh.
 */
const dynamic = { dynamic: true };

export const states: NgHybridStateDeclaration[] = [
  { name: 'listing_search', parent: 'app.root', url: ListingSearchRoute.Main, abstract: true },
  {
    name: 'listing_search.search',
    // The search writes its own address, which is this page all the same.
    url: `/search?${queryKeys.join('&')}`,
    params: Object.fromEntries(queryKeys.map((key) => [key, dynamic])),
    data: {
      pageSettings: new PageSettings({ isBreadCrumbs: false, isFooter: false, isMobileNavigation: true, isIgnoreContainerOnMobile: false }),
    },
    onEnter: guardHook([DormlySearchRedirectGuard]),
    // Imported inside the function, so the page's code loads when it is first needed.
    loadComponent: () => import('./listing-search.component').then((file) => file.ListingSearchComponent),
  },
  {
    name: 'listing_search.view',
    url: '/{id:int}/view',
    loadComponent: () => import('./view/public-listing.component').then((file) => file.PublicListingComponent),
  },
];
