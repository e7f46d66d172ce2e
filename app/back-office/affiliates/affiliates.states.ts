/*
 * Router states of the affiliate pages, under an abstract parent that only lends its URL. The
 * empty URL puts the statistics at the parent's own address. The profile reads `user` by name, so
 * renaming that parameter breaks its loading.
 */
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { statisticsState } from '../statistics/shared/statistics-page';
import { AffiliateStatsRoute } from './admin-affiliate.api';

export const states: NgHybridStateDeclaration[] = [
  { name: 'affiliate_stats', parent: 'app.root', url: AffiliateStatsRoute.Main, abstract: true },
  statisticsState({
    name: 'affiliate_stats.main',
    url: '',
    loadComponent: () => import('./affiliate-statistics.component').then((file) => file.AffiliateStatisticsComponent),
  }),
  {
    name: 'affiliate_stats.profile',
    url: '/profile_info/{user:int}/{affiliate:int}',
    loadComponent: () => import('./affiliate-profile.component').then((file) => file.AffiliateProfileComponent),
  },
];
