/*
 * Declares the staff states below an abstract parent that holds the common address and cannot be
 * entered itself. The add, view and list pages each load their component on demand and share one
 * guard hook.
 */
import { guardHook } from '@app/core/guards/guard-hook';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { AdminManagementRoute } from './api/staff-account-route';
import { staffAccountFilter } from './staff-account.filter';
import { AdminManagementGuard } from './staff-account.guard';

/**
 * Spread into each child state. A new state without it would open with no check of the role, as
 * the parent carries no hook.
 */
const guarded = { onEnter: guardHook([AdminManagementGuard]) };

export const states: NgHybridStateDeclaration[] = [
  { name: 'admin_management', parent: 'app.root', url: AdminManagementRoute.Main, abstract: true },
  {
    name: 'admin_management.add',
    url: '/add/:role',
    loadComponent: () => import('./staff-account-add.component').then((file) => file.AdminManagementAddComponent),
    ...guarded,
  },
  {
    name: 'admin_management.view',
    url: '/view/:role/{id:int}',
    // The int type in the address above matches digits alone and gives the id as a number.
    loadComponent: () => import('./staff-account-view.component').then((file) => file.AdminManagementViewComponent),
    ...guarded,
  },
  {
    name: 'admin_management.list',
    url: `/:role${staffAccountFilter.url}`,
    params: staffAccountFilter.params,
    loadComponent: () => import('./staff-account-list.component').then((file) => file.AdminManagementListComponent),
    ...guarded,
  },
];
