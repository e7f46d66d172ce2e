import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { statisticsState } from './shared/statistics-page';

export const userStates: NgHybridStateDeclaration[] = [
  statisticsState({
    name: 'user_stats',
    parent: 'app.root',
    url: '/metrics/users',
    loadComponent: () => import('./users/user-statistics.component').then((file) => file.UserStatisticsComponent),
  }),
];
