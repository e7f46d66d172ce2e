import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { taskListFilter } from './list/task-list.filter';

export const states: NgHybridStateDeclaration[] = [
  { name: 'todo', parent: 'app.root', url: '/todo', abstract: true },
  {
    name: 'todo.list',
    url: taskListFilter.url,
    params: taskListFilter.params,
    loadComponent: () => import('./list/task-list.component').then((file) => file.TaskListComponent),
  },
  {
    name: 'todo.view',
    url: '/:id/view?redirectUrl',
    loadComponent: () => import('./view/task-view.component').then((file) => file.TaskViewComponent),
  },
];
