import { guardHook } from '@app/core/guards/guard-hook';
import { PermissionGuard } from '@app/core/permissions/guards/permission.guard';
import { RoutePermission } from '@app/core/permissions/guards/route-permission';
import { PermissionSection } from '@app/core/permissions/permission-section';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { listingListFilter } from './list/listing-list.filter';

export const states: NgHybridStateDeclaration[] = [
  {
    name: 'listings',
    parent: 'app.root',
    url: '/listings',
    abstract: true,
    data: { permission: new RoutePermission(PermissionSection.Listings) },
    onEnter: guardHook([PermissionGuard]),
  },
  {
    name: 'listings.list',
    url: listingListFilter.url,
    params: listingListFilter.params,
    loadComponent: () => import('./list/listing-list.component').then((file) => file.ListingListComponent),
  },
  {
    name: 'listings.view',
    url: '/{id:[0-9]+}/:tab?status',
    params: { tab: { dynamic: true }, status: { dynamic: true } },
    // Older links name no tab.
    redirectTo: (transition) => {
      const { tab, ...params } = transition.params();
      return tab === 'view' ? { state: 'listings.view', params: { ...params, tab: 'details' } } : undefined;
    },
    loadComponent: () => import('./view/listing-view.component').then((file) => file.ListingViewComponent),
  },
];
