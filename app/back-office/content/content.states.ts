/*
 * Builds the router states of the content types, the subscriber lists and the help center. One
 * function makes the states of each content type, which share their components and differ by the
 * type passed along in data. Abstract parents hold the address that their children extend, and
 * components load when a state is entered. content.lazy-states.ts picks the sets from the exports.
 */
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import type { ContentType } from './api/content-type';
import { contentTypes } from './api/content-types';
import { subscriberLists } from './api/subscriber';
import { contentFilter } from './shared/content-filter';
import { subscriberFilter } from './subscribers/subscriber.filter';

/**
 * Serves both adding and editing; the edit address alone carries an id.
 */
const edit = () => import('./shared/content-edit.component').then((file) => file.ContentEditComponent);
const view = () => import('./notifications/notification-view.component').then((file) => file.NotificationViewComponent);

/**
 * For the blog this gives content_blog with list, add and edit below it. The list adds just the
 * filter's query to the parent's address, so it opens at /blog itself. In the edit address :id
 * becomes {id:int}, which matches nothing but whole numbers.
 */
function statesOf(type: ContentType): { states: NgHybridStateDeclaration[] } {
  const { addUrl, editUrl, isSent, key, url } = type;
  const { params, url: query } = contentFilter(type);
  const data = { content: type };
  const name = `content_${key}`;
  // The view state is there just for types that are sent. Its tab is dynamic, so switching tabs
  // changes the address without entering the state again.
  return {
    states: [
      { name, parent: 'app.root', url, abstract: true },
      {
        name: `${name}.list`,
        url: query,
        params,
        data,
        loadComponent: () => import('./shared/content-list.component').then((file) => file.ContentListComponent),
      },
      { name: `${name}.add`, url: addUrl, data, loadComponent: edit },
      { name: `${name}.edit`, url: editUrl.replace(':id', '{id:int}'), data, loadComponent: edit },
      ...(isSent
        ? [{ name: `${name}.view`, url: '/{id:int}/view?tab', params: { tab: { dynamic: true } }, data, loadComponent: view }]
        : []),
    ],
  };
}

/**
 * Object.fromEntries forgets which keys it was given. The cast restores them, so a misspelt
 * contentStates.blog fails to compile.
 */
export const contentStates = Object.fromEntries(Object.entries(contentTypes).map(([key, type]) => [key, statesOf(type)])) as Record<
  keyof typeof contentTypes,
  ReturnType<typeof statesOf>
>;

/**
 * The type in the address must be one of subscriberLists, as the pattern reads blog|ebook and so
 * on; any other word does not match this state.
 */
export const subscriberStates: { states: NgHybridStateDeclaration[] } = {
  states: [
    { name: 'subscribers', parent: 'app.root', url: '/subscribers', abstract: true },
    {
      name: 'subscribers.all',
      url: '',
      loadComponent: () => import('./subscribers/subscriber-lists.component').then((file) => file.SubscriberListsComponent),
    },
    {
      name: 'subscribers.list',
      url: `/{type:${subscriberLists.join('|')}}${subscriberFilter.url}`,
      params: subscriberFilter.params,
      loadComponent: () => import('./subscribers/subscriber-list.component').then((file) => file.SubscriberListComponent),
    },
  ],
};

const helpEdit = () => import('./help/help-item-edit.component').then((file) => file.HelpItemEditComponent);
/**
 * Serves both levels; the component tells them apart by whether the address has a category.
 */
const categories = () => import('./help/help-categories.component').then((file) => file.HelpCategoriesComponent);

/**
 * The section pattern admits 1 to 4, the ids of the help sections, so a fifth one needs a wider
 * pattern in each state below. An item's id must be a whole number, which keeps /items/add from
 * being taken for an item.
 */
export const helpStates: { states: NgHybridStateDeclaration[] } = {
  states: [
    { name: 'help_center', parent: 'app.root', url: '/help_center', abstract: true },
    {
      name: 'help_center.sections',
      url: '',
      loadComponent: () => import('./help/help-sections.component').then((file) => file.HelpSectionsComponent),
    },
    { name: 'help_center.categories', url: '/{section:[1-4]}', loadComponent: categories },
    { name: 'help_center.subcategories', url: '/{section:[1-4]}/{category:int}', loadComponent: categories },
    {
      name: 'help_center.items',
      url: '/{section:[1-4]}/{category:int}/items',
      loadComponent: () => import('./help/help-items.component').then((file) => file.HelpItemsComponent),
    },
    { name: 'help_center.add', url: '/{section:[1-4]}/{category:int}/items/add', loadComponent: helpEdit },
    { name: 'help_center.edit', url: '/{section:[1-4]}/{category:int}/items/{id:int}', loadComponent: helpEdit },
  ],
};
