/*
 * Declares the routes of one application as a parent state with three children. The parent reads
 * the id as an integer, checks the permission on entry and renders the layout; the children add
 * their part to its address, so details of application 125 sit at /applications/125/details. The
 * tab parameter is dynamic, so changing it does not enter the state again.
 */
import { guardHook } from '@app/core/guards/guard-hook';
import { PermissionGuard } from '@app/core/permissions/guards/permission.guard';
import { RoutePermission } from '@app/core/permissions/guards/route-permission';
import { PermissionSection } from '@app/core/permissions/permission-section';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { ApplicationViewLayoutComponent } from './application-view-layout.component';

/** The page of an application, and those of its reports, for landlords and renters alike. */
export const states: NgHybridStateDeclaration[] = [
  {
    name: 'application_view',
    parent: 'app.root',
    url: '/applications/{application_id:int}',
    data: { permission: new RoutePermission(PermissionSection.Applications) },
    onEnter: guardHook([PermissionGuard]),
    component: ApplicationViewLayoutComponent,
  },
  {
    name: 'application_view.details',
    url: '/details',
    // Loaded on first use, unlike the layout, which is imported directly.
    loadComponent: () => import('./application-view.component').then((file) => file.ApplicationViewComponent),
  },
  {
    name: 'application_view.screenings',
    url: '/screening',
    loadComponent: () => import('@app/features/screening/shared/screening-start.component').then((file) => file.ScreeningStartComponent),
  },
  {
    name: 'application_view.screening',
    url: '/screening/{screening_id:int}?tab',
    params: { tab: { dynamic: true } },
    // Needs both ids in the address, as in /applications/122/screening/142.
    loadComponent: () =>
      import('@app/features/screening/shared/screening-view-layout.component').then((file) => file.ScreeningViewLayoutComponent),
  },
];
