/*
 * Declares the landlord's pages for listings below one abstract state, which holds the `/listings`
 * address and the permission check. Its children are the list, the page of one listing and the
 * wizard, each with a component that is loaded on demand. The last two may redirect instead: the
 * page from a former tab name, the wizard to the list while the site isn't active.
 */
import { guardHook } from '@app/core/guards/guard-hook';
import { PermissionGuard } from '@app/core/permissions/guards/permission.guard';
import { RoutePermission } from '@app/core/permissions/guards/route-permission';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { formPageState } from '@app/shell/frame/form-page-state';
import { PageSettings } from '@app/shell/frame/page-settings';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { ListingLinkService } from './api/listing-link.service';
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
      // `/listings/12/view?status=x` goes on to the `details` tab with the id and status carried
      // over. For other tabs `undefined` lets the transition continue, and as `details` is one of
      // them, the redirect can't loop.
      return tab === 'view' ? { state: 'listings.view', params: { ...params, tab: 'details' } } : undefined;
    },
    loadComponent: () => import('./view/listing-view.component').then((file) => file.ListingViewComponent),
  },
  {
    name: 'listings.wizard',
    url: '/wizard?{unit_id:int}',
    params: { unit_id: { dynamic: true } },
    // The list says what is to be done first.
    redirectTo: (transition) =>
      transition.injector().get<ListingLinkService>(ListingLinkService).isSiteActive() ? undefined : 'listings.list',
    // The spread below comes last, so a key that `formPageState` returns wins over the same key
    // written above it.
    loadComponent: () => import('./wizard/listing-wizard.component').then((file) => file.ListingWizardComponent),
    ...formPageState(PermissionSection.Listings, PermissionAction.Create, new PageSettings({ isBreadCrumbs: false })),
  },
];
