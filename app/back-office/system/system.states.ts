/*
 * Declares the router states of the system screens, in four groups that are exported separately so
 * that each can be registered for its own route. A state joins its path to that of its parent and
 * imports its component only when it is entered. Flags and events have an abstract parent with
 * child states; domain requests and categories are a single state each.
 */
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { plainFilter } from './api/plain.filter';
import { DomainRoute, EventRoute, FeatureFlagRoute, SystemCategoryRoute } from './api/system-route';
import { systemCategoryFilter } from './categories/system-category.filter';
import { domainRequestFilter } from './domains/domain-request.filter';

interface States {
  states: NgHybridStateDeclaration[];
}

/**
 * The parent is abstract: it cannot be entered itself and only lends its path to its children. For
 * flag 7 the paths are that of Main followed by '/7/view' or '/7/edit', and the links built by
 * FeatureFlagRoute have to match them. The int type keeps other text from matching and hands the
 * id over as a number.
 */
export const flagStates: States = {
  states: [
    { name: 'feature_flags', parent: 'app.root', url: FeatureFlagRoute.Main, abstract: true },
    {
      name: 'feature_flags.list',
      url: plainFilter.url,
      params: plainFilter.params,
      loadComponent: () => import('./flags/feature-flag-list.component').then((file) => file.FeatureFlagListComponent),
    },
    {
      name: 'feature_flags.view',
      url: '/{id:int}/view',
      loadComponent: () => import('./flags/feature-flag-view.component').then((file) => file.FeatureFlagViewComponent),
    },
    {
      name: 'feature_flags.edit',
      url: '/{id:int}/edit',
      loadComponent: () => import('./flags/feature-flag-edit.component').then((file) => file.FeatureFlagEditComponent),
    },
  ],
};

/**
 * Built like the flags, but the page of an event has no suffix after the id, as there is no edit
 * state beside it.
 */
export const eventStates: States = {
  states: [
    { name: 'system_events', parent: 'app.root', url: EventRoute.Main, abstract: true },
    {
      name: 'system_events.list',
      url: plainFilter.url,
      params: plainFilter.params,
      loadComponent: () => import('./events/event-list.component').then((file) => file.EventListComponent),
    },
    {
      name: 'system_events.view',
      url: '/{id:int}',
      loadComponent: () => import('./events/event-view.component').then((file) => file.EventViewComponent),
    },
  ],
};

/**
 * The path and the parameters both come from the same filter and belong together: a parameter
 * named in the url takes its settings from params.
 */
export const domainStates: States = {
  states: [
    {
      name: 'domain_requests',
      parent: 'app.root',
      url: DomainRoute.List + domainRequestFilter.url,
      params: domainRequestFilter.params,
      loadComponent: () => import('./domains/domain-request-list.component').then((file) => file.DomainRequestListComponent),
    },
  ],
};

export const categoryStates: States = {
  states: [
    {
      name: 'system_categories',
      parent: 'app.root',
      url: SystemCategoryRoute.List + systemCategoryFilter.url,
      params: systemCategoryFilter.params,
      loadComponent: () => import('./categories/system-category-list.component').then((file) => file.SystemCategoryListComponent),
    },
  ],
};
