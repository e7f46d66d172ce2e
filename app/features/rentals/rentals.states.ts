/*
 * Declares the routes below the rentals address: the view of a lease, its automatic payment, a
 * redirect to that payment, and the states brought in by neighbouring features. They hang under an
 * abstract parent that cannot be opened itself but whose guard runs on entering it.
 */
import { FeatureFlagKey } from '@app/back-office/system/api/feature-flag-key';
import { FeatureFlagSyncGuard } from '@app/core/flags/feature-flag-sync.guard';
import { RouteFeatureFlagSync } from '@app/core/flags/route-feature-flag';
import { guardHook } from '@app/core/guards/guard-hook';
import { creditBureauStates } from '@app/features/credit-bureaus/shared/credit-bureau.states';
import { insuranceStates } from '@app/features/insurance/shared/insurance.states';
import { movingStates } from '@app/features/moving/shared/moving.states';
import { PageSettings } from '@app/shell/frame/page-settings';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { RentalRoute } from './api/rental-route';

/**
 * Children inherit the parent's data, so a flag set there reaches them unless they set the same
 * key themselves.
 */
export const states: NgHybridStateDeclaration[] = [
  {
    name: 'rental',
    parent: 'app.root',
    url: RentalRoute.Main,
    abstract: true,
    data: { featureFlagSync: new RouteFeatureFlagSync(FeatureFlagKey.CreditBureaus) },
    onEnter: guardHook([FeatureFlagSyncGuard]),
  },
  {
    name: 'rental.view',
    url: '/{id:[0-9]+}/view?tab&page',
    params: { tab: { dynamic: true }, page: { dynamic: true } },
    data: { pageSettings: new PageSettings({ isIgnoreContainerOnMobile: false }) },
    loadComponent: () => import('./view/rental-view.component').then((file) => file.RentalViewComponent),
  },
  {
    name: 'rental.autopay',
    url: '/autopay/{id:[0-9]+}',
    data: { pageSettings: new PageSettings({ isIgnoreContainerOnMobile: false }) },
    loadComponent: () => import('./autopay/rental-autopay.component').then((file) => file.RentalAutopayComponent),
  },
  {
    // Of notifications.
    name: 'rental.autopay_of',
    url: '/autopay?recurring_id',
    // Turns ?recurring_id=7 into the autopay page with id 7. A missing or empty id leads to the
    // rentals tab of the home page instead, since the target's address demands digits.
    redirectTo: (transition) => {
      const id = transition.params()['recurring_id'] as string | undefined;
      return id ? { state: 'rental.autopay', params: { id } } : { state: 'home.main', params: { tab: 'rentals' } };
    },
  },
  ...creditBureauStates,
  ...insuranceStates,
  ...movingStates,
];
