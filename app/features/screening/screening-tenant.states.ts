import { leaveHook } from '@app/core/guards/guard-hook';
import { PageSettings } from '@app/shell/frame/page-settings';
import { WizardLeaveGuard } from '@app/ui/wizard/wizard-leave.guard';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';

export const states: NgHybridStateDeclaration[] = [
  { name: 'screening', parent: 'app.root', url: '/screening', abstract: true },
  {
    name: 'screening.wizard',
    url: '/{id:int}/wizard?redirectUrl',
    data: { pageSettings: new PageSettings({ isBreadCrumbs: false, isIgnoreContainerOnMobile: false }) },
    onExit: leaveHook(WizardLeaveGuard),
    loadComponent: () => import('./wizard/screening-renter-wizard.component').then((file) => file.ScreeningRenterWizardComponent),
  },
  {
    name: 'screening.verification',
    url: '/{id:int}/verification?application_id',
    loadComponent: () => import('./wizard/screening-verification.component').then((file) => file.ScreeningVerificationComponent),
  },
];
