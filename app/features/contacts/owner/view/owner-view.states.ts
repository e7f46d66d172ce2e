/*
 * Routes for viewing one owner, whose component is fetched on demand, followed by the shared
 * agreement state.
 */
import { ownerAgreementState } from '@app/features/agreements/shared/owner-agreement.states';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';

/**
 * Digits only, so `/12/view` matches and `/add/view` does not.
 */
const id = '{id:[0-9]+}';

export const ownerViewStates: NgHybridStateDeclaration[] = [
  {
    name: 'owners.view',
    url: `/${id}/view?tab&page`,
    params: { tab: { dynamic: true }, page: { dynamic: true } },
    loadComponent: () => import('./owner-view.component').then((file) => file.OwnerViewComponent),
  },
  ownerAgreementState,
];
