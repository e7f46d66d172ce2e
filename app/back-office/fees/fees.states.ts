/*
 * Declares the router states of the two fee pages. The NSF page is made by statisticsState, which
 * it shares with other statistics, while the outstanding fee page is a plain list state.
 */
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { statisticsState } from '../statistics/shared/statistics-page';
import { feeFilter } from './fee.filter';

/**
 * No address part of feeFilter is added here, as the NSF page keeps its choices in a form.
 */
export const nsfStates: { states: NgHybridStateDeclaration[] } = {
  states: [
    statisticsState({
      name: 'nsf_stats',
      parent: 'app.root',
      url: '/partner/nsf_stats',
      loadComponent: () => import('./nsf-statistics.component').then((file) => file.NsfStatisticsComponent),
    }),
  ],
};

/**
 * Takes its address and params from feeFilter, the filter that the page's list uses.
 */
export const outstandingStates: { states: NgHybridStateDeclaration[] } = {
  states: [
    {
      name: 'outstanding_fee',
      parent: 'app.root',
      url: `/partner/outstanding_fee${feeFilter.url}`,
      params: feeFilter.params,
      loadComponent: () => import('./outstanding-fee-list.component').then((file) => file.OutstandingFeeListComponent),
    },
  ],
};
