/*
 * Declares the routes of the users section under one abstract parent. Each child loads its
 * component on first entry, and list pages take their query parameters from the same filter object
 * that describes the list, so URL and filter agree.
 */
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { connectionsFilter, notRegisteredFilter } from './contacts/contacts.filters';
import { usersListFilter } from './list/users-list.filter';
import { rentReportingFilter } from './rent-reporting/rent-reporting.filter';

/**
 * Child URLs are appended to '/users', so users.stats with role tenant and id 4 is
 * '/users/tenant/stats/4'. In the list a role left out counts as 'all'.
 */
export const states: NgHybridStateDeclaration[] = [
  { name: 'users', parent: 'app.root', url: '/users', abstract: true },
  {
    name: 'users.list',
    url: `/:role${usersListFilter.url}`,
    params: { role: { type: 'path', value: 'all' }, ...usersListFilter.params },
    loadComponent: () => import('./list/users-list.component').then((file) => file.UsersListComponent),
  },
  {
    name: 'users.stats',
    url: '/:role/stats/:id',
    loadComponent: () => import('./profile/user-profile-stats.component').then((file) => file.UserProfileStatsComponent),
  },
  {
    name: 'users.account',
    url: '/:role/account/:id?tab',
    params: { tab: { dynamic: true } },
    // The tab parameter is dynamic: changing it updates the URL without entering the state anew,
    // so the component stays in place.
    loadComponent: () => import('../fraud/shared/user-account.component').then((file) => file.UserAccountComponent),
  },
  {
    name: 'users.tenant_rent_reporting',
    url: `/tenant/:id/rent_reporting${rentReportingFilter.url}`,
    params: rentReportingFilter.params,
    // 'tenant' is a fixed part of this URL, so the state has an id but no role parameter.
    loadComponent: () => import('./rent-reporting/rent-reporting-list.component').then((file) => file.RentReportingListComponent),
  },
  {
    name: 'users.connections',
    url: `/:role/connections/:id${connectionsFilter.url}`,
    params: { role: { type: 'path', value: 'tenant' }, ...connectionsFilter.params },
    loadComponent: () => import('./contacts/connections.component').then((file) => file.ConnectionsComponent),
  },
  {
    name: 'users.not_registered_tenants',
    url: `/:role/not_registered${notRegisteredFilter.url}`,
    params: notRegisteredFilter.params,
    loadComponent: () => import('./contacts/not-registered.component').then((file) => file.NotRegisteredComponent),
  },
];
