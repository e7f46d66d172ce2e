import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { detailsState } from './tenant-transaction.states';

/** For reading alone: lists of their own lead there. */
export const states: NgHybridStateDeclaration[] = [
  { name: 'transactions', parent: 'app.root', url: '/transactions', abstract: true },
  detailsState,
];
