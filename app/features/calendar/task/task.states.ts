/*
 * Declares the router states of the task pages: an abstract parent with the address prefix and the
 * permission, and a list and a single view below it. Entering either child enters the parent
 * first, so its guard hook covers both.
 */
import { guardHook } from '@app/core/guards/guard-hook';
import { PermissionGuard } from '@app/core/permissions/guards/permission.guard';
import { RoutePermission } from '@app/core/permissions/guards/route-permission';
import { PermissionSection } from '@app/core/permissions/permission-section';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { taskListFilter } from './list/task-list.filter';

export const states: NgHybridStateDeclaration[] = [
  {
    name: 'todo',
    parent: 'app.root',
    url: '/todo',
    abstract: true,
    data: { permission: new RoutePermission(PermissionSection.Calendar) },
    onEnter: guardHook([PermissionGuard]),
  },
  {
    name: 'todo.list',
    url: taskListFilter.url,
    params: taskListFilter.params,
    // The component is imported when the state needs it, which keeps it out of the first bundle.
    loadComponent: () => import('./list/task-list.component').then((file) => file.TaskListComponent),
  },
  {
    name: 'todo.view',
    url: '/:id/view',
    loadComponent: () => import('./view/task-view.component').then((file) => file.TaskViewComponent),
  },
];
