/*
 * Declares an abstract parent that holds the address, with the list and the page of one user below
 * it. Each of the two loads its component by a dynamic import.
 */
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { VerificationReviewRoute } from './api/verification-review-route';
import { verificationListFilter } from './list/verification-list.filter';

/**
 * The int type turns the 6 of /security/verifications/6 into a number.
 */
export const states: NgHybridStateDeclaration[] = [
  { name: 'verifications', parent: 'app.root', url: VerificationReviewRoute.Main, abstract: true },
  {
    name: 'verifications.list',
    url: verificationListFilter.url,
    params: verificationListFilter.params,
    loadComponent: () => import('./list/verification-list.component').then((file) => file.VerificationListComponent),
  },
  {
    name: 'verifications.view',
    url: '/{id:int}',
    loadComponent: () => import('./view/verification-view.component').then((file) => file.VerificationViewComponent),
  },
];
