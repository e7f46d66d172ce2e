/*
 * Declares the pages of the affiliate programme below one abstract parent, each loading its
 * component when first visited. The bare address redirects to the promotions.
 */
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { AffiliateRoute } from './api/affiliate';
import { affiliateListFilter } from './pages/affiliate-list.filter';

/**
 * Referrals and payouts share one filter: `url` adds its parameters to the address and `params`
 * describes them, so a state needs both.
 */
const { params, url } = affiliateListFilter;

export const states: NgHybridStateDeclaration[] = [
  { name: 'affiliate', parent: 'app.root', url: AffiliateRoute.Main, abstract: true },
  { name: 'affiliate.main', url: '', redirectTo: 'affiliate.promotions' },
  {
    name: 'affiliate.promotions',
    url: '/promotions',
    loadComponent: () => import('./pages/affiliate-promotions.component').then((file) => file.AffiliatePromotionsComponent),
  },
  {
    name: 'affiliate.referrals',
    url: `/referrals${url}`,
    params,
    loadComponent: () => import('./pages/affiliate-referrals.component').then((file) => file.AffiliateReferralsComponent),
  },
  {
    name: 'affiliate.payout_history',
    url: `/payout_history${url}`,
    params,
    loadComponent: () => import('./pages/affiliate-payouts.component').then((file) => file.AffiliatePayoutsComponent),
  },
];
