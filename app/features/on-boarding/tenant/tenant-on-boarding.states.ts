/*
 * Declares the pages of tenant onboarding under one parent state. The empty URL shows nothing
 * itself: it redirects to the state that nextTenantState() picks from the progress. The page
 * components are imported on demand.
 */
import { guardHook } from '@app/core/guards/guard-hook';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { firstStepsState } from '../first-steps.state';
import { redirectBy } from '../on-boarding-redirect';
import { OnBoardingState } from '../on-boarding-state';
import { OnBoardingInviterGuard } from '../on-boarding.guards';
import { nextTenantState } from './tenant-on-boarding';
import { TenantPromoGuard } from './tenant-promo.guard';

export const states: NgHybridStateDeclaration[] = [
  firstStepsState('/on_boarding/tenant'),
  { name: OnBoardingState.Redirect, url: '', redirectTo: redirectBy(nextTenantState) },
  {
    name: OnBoardingState.Welcome,
    url: '/welcome',
    // Two guards run on entry; TenantPromoGuard closes this page to tenants in the promo scenario.
    loadComponent: () => import('./tenant-welcome.component').then((file) => file.TenantWelcomeComponent),
    onEnter: guardHook([TenantPromoGuard, OnBoardingInviterGuard]),
  },
  {
    name: OnBoardingState.PromoNewPlace,
    url: '/new_place',
    loadComponent: () => import('./promo-new-place.component').then((file) => file.PromoNewPlaceComponent),
  },
  {
    name: OnBoardingState.Wizard,
    url: '/progress?categoryId',
    params: { categoryId: { dynamic: true } },
    // The dynamic categoryId lets the step change in the URL without entering the state anew.
    // Otherwise the wizard would be rebuilt at each step and lose its forms.
    loadComponent: () => import('./promo-wizard.component').then((file) => file.PromoWizardComponent),
  },
  {
    name: OnBoardingState.PromoConnect,
    url: '/connect',
    loadComponent: () => import('./promo-connect.component').then((file) => file.PromoConnectComponent),
  },
];
