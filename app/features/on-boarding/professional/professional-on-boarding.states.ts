import { guardHook, leaveHook } from '@app/core/guards/guard-hook';
import { WizardLeaveGuard } from '@app/ui/wizard/wizard-leave.guard';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { redirectBy } from '../on-boarding-redirect';
import { OnBoardingState } from '../on-boarding-state';
import { OnBoardingFinishedGuard } from '../on-boarding.guards';

export const states: NgHybridStateDeclaration[] = [
  { name: OnBoardingState.Main, url: '/on_boarding/professional', abstract: true, onEnter: guardHook([OnBoardingFinishedGuard]) },
  { name: OnBoardingState.Redirect, url: '', redirectTo: redirectBy(() => OnBoardingState.Wizard) },
  {
    name: OnBoardingState.Wizard,
    url: '/progress',
    loadComponent: () => import('./professional-wizard.component').then((file) => file.ProfessionalWizardComponent),
    onExit: leaveHook(WizardLeaveGuard),
  },
];
