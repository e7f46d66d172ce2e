/*
 * Declares the router states for the groups of the library: a parent and, by the dot in their
 * names, its children. Their components are imported when needed.
 */
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { groupListFilter } from './group/group-list.filter';
import { changing, libraryState } from './library-state';

/**
 * Adding and editing share one component, and only the edit url carries an id.
 */
const loadEdit = () => import('./group/groups-edit.component').then((file) => file.GroupsEditComponent);

/**
 * In the view, `squash` keeps the default tab out of the url, and `dynamic` lets the tab and the
 * page change without entering the state again.
 */
export const states: NgHybridStateDeclaration[] = [
  libraryState('document_group', '/group'),
  {
    name: 'document_group.list',
    url: `/list${groupListFilter.url}`,
    params: groupListFilter.params,
    loadComponent: () => import('./group/groups-list.component').then((file) => file.GroupsListComponent),
  },
  { name: 'document_group.add', url: '/add', loadComponent: loadEdit, ...changing },
  { name: 'document_group.edit', url: '/:id/edit', loadComponent: loadEdit, ...changing },
  {
    name: 'document_group.view',
    url: '/:id/view?tab&page',
    params: { tab: { value: 'templates', squash: true, dynamic: true }, page: { dynamic: true } },
    loadComponent: () => import('./group/group-view.component').then((file) => file.GroupViewComponent),
  },
];
