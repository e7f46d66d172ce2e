/*
 * Declares the feed page under the app's root state; its component is imported only when the state
 * needs it.
 */
import { mainPage } from '@app/shell/plain/plain-page';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';

export const states: NgHybridStateDeclaration[] = [
  {
    name: 'feed',
    parent: 'app.root',
    url: '/feed',
    data: mainPage,
    loadComponent: () => import('./list/feed-list.component').then((file) => file.FeedListComponent),
  },
];
