import { guardHook } from '@app/core/guards/guard-hook';
import { PageSettings } from '@app/shell/frame/page-settings';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { VerificationRoute } from './api/verification-config';
import { VerificationWizardGuard } from './wizard/verification-wizard.guard';

export const states: NgHybridStateDeclaration[] = [
  {
    name: 'verification',
    parent: 'app.root',
    url: VerificationRoute.Wizard,
    data: { pageSettings: new PageSettings({ isBreadCrumbs: false }) },
    onEnter: guardHook([VerificationWizardGuard]),
    loadComponent: () => import('./wizard/verification-wizard.component').then((file) => file.VerificationWizardComponent),
  },
];
