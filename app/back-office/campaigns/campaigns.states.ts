/*
 * Declares the router states of both campaign areas, each with an abstract parent that holds the
 * base address and a child that loads its component on demand.
 */
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { statisticsState } from '../statistics/shared/statistics-page';
import { CacStatsRoute, CacToolRoute } from './campaign';
import { campaignFilter } from './campaign.filter';

/**
 * The list takes its address and parameters from campaignFilter, the same object that the list
 * component filters by. The view accepts whole numbers only, so /cac-tool/2 matches and
 * /cac-tool/abc doesn't.
 */
export const toolStates: NgHybridStateDeclaration[] = [
  { name: 'cac_tool', parent: 'app.root', url: CacToolRoute.Main, abstract: true },
  {
    name: 'cac_tool.list',
    url: campaignFilter.url,
    params: campaignFilter.params,
    loadComponent: () => import('./cac-tool-list.component').then((file) => file.CacToolListComponent),
  },
  statisticsState({
    name: 'cac_tool.view',
    url: '/{id:int}',
    loadComponent: () => import('./cac-tool-view.component').then((file) => file.CacToolViewComponent),
  }),
];

export const statsStates: NgHybridStateDeclaration[] = [
  { name: 'cac_stats', parent: 'app.root', url: CacStatsRoute.Main, abstract: true },
  statisticsState(
    {
      name: 'cac_stats.main',
      url: '',
      loadComponent: () => import('./cac-stats.component').then((file) => file.CacStatsComponent),
    },
    'campaign_id',
  ),
];
