/*
 * Declares the one UI-Router state of the listing matches, `premium_leads`, below `app.root`. Its
 * address and its params both come from the list's filter, so a change to the filter changes the
 * state as well. `data` carries a feature flag and a permission, and `onEnter` is built from one
 * guard for each.
 */
import { FeatureFlagKey } from '@app/back-office/system/api/feature-flag-key';
import { FeatureFlagGuard } from '@app/core/flags/feature-flag.guard';
import { RouteFeatureFlag } from '@app/core/flags/route-feature-flag';
import { guardHook } from '@app/core/guards/guard-hook';
import { PermissionGuard } from '@app/core/permissions/guards/permission.guard';
import { RoutePermission } from '@app/core/permissions/guards/route-permission';
import { PermissionSection } from '@app/core/permissions/permission-section';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { ListingMatchRoute } from './api/listing-match-route';
import { listingMatchListFilter } from './list/listing-match-list.filter';

export const states: NgHybridStateDeclaration[] = [
  {
    name: 'premium_leads',
    parent: 'app.root',
    url: ListingMatchRoute.List + listingMatchListFilter.url,
    params: listingMatchListFilter.params,
    data: {
      featureFlag: new RouteFeatureFlag(FeatureFlagKey.ListingMatch),
      permission: new RoutePermission(PermissionSection.Leads),
    },
    onEnter: guardHook([FeatureFlagGuard, PermissionGuard]),
    // Loaded when the state is first entered; a static import of the component would pull the list
    // into the bundle of these routes.
    loadComponent: () => import('./list/listing-match-list.component').then((file) => file.ListingMatchListComponent),
  },
];
