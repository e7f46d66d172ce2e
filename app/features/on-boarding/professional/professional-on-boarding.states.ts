/*
 * Routes a service pro through on-boarding. There is one page, so the redirect names the wizard
 * whatever the progress, and the wizard itself works out at which step to resume.
 */
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { firstStepsState } from '../first-steps.state';
import { redirectBy } from '../on-boarding-redirect';
import { OnBoardingState } from '../on-boarding-state';

export const states: NgHybridStateDeclaration[] = [
  firstStepsState('/on_boarding/professional'),
  { name: OnBoardingState.Redirect, url: '', redirectTo: redirectBy(() => OnBoardingState.Wizard) },
  {
    name: OnBoardingState.Wizard,
    url: '/progress',
    loadComponent: () => import('./professional-wizard.component').then((file) => file.ProfessionalWizardComponent),
  },
];
