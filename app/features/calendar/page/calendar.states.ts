/*
 * Declares the route of the calendar, which the permission guard checks on entering. Its query
 * parameters come from `calendarFilter`.
 */
import { guardHook } from '@app/core/guards/guard-hook';
import { PermissionGuard } from '@app/core/permissions/guards/permission.guard';
import { RoutePermission } from '@app/core/permissions/guards/route-permission';
import { PermissionSection } from '@app/core/permissions/permission-section';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { calendarFilter } from './calendar.filter';

/**
 * `url` and `params` have to come from the same filter, since the one names the parameters that
 * the other describes.
 */
export const states: NgHybridStateDeclaration[] = [
  {
    name: 'calendar',
    parent: 'app.root',
    url: `/calendar${calendarFilter.url}`,
    params: calendarFilter.params,
    data: { permission: new RoutePermission(PermissionSection.Calendar) },
    onEnter: guardHook([PermissionGuard]),
    // Imported on demand, so the page's code stays out of the bundle that declares the route.
    loadComponent: () => import('./calendar-page.component').then((file) => file.CalendarPageComponent),
  },
];
