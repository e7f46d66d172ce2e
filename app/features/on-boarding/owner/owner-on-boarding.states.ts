/*
 * Routes an owner through on-boarding. The empty URL goes to whichever page nextOwnerState picks
 * from the progress, so the choice is made in one place. The welcome page has its own guards
 * because its URL can be opened directly, without passing that redirect; the wizard state has
 * none.
 */
import { guardHook } from '@app/core/guards/guard-hook';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { firstStepsState } from '../first-steps.state';
import { redirectBy } from '../on-boarding-redirect';
import { OnBoardingState } from '../on-boarding-state';
import { OnBoardingInviterGuard } from '../on-boarding.guards';
import { nextOwnerState } from './owner-on-boarding';
import { OwnerWelcomeGuard } from './owner-welcome.guard';

export const states: NgHybridStateDeclaration[] = [
  firstStepsState('/on_boarding/owner'),
  { name: OnBoardingState.Redirect, url: '', redirectTo: redirectBy(nextOwnerState) },
  {
    name: OnBoardingState.Welcome,
    url: '/welcome',
    loadComponent: () => import('./owner-welcome.component').then((file) => file.OwnerWelcomeComponent),
    onEnter: guardHook([OwnerWelcomeGuard, OnBoardingInviterGuard]),
  },
  {
    name: OnBoardingState.Wizard,
    url: '/progress',
    loadComponent: () => import('./owner-wizard.component').then((file) => file.OwnerWizardComponent),
  },
];
