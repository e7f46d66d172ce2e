/*
 * Declares two router states under the same parent, with a guard on entry and a component that is
 * imported on demand. They are exported apart because the first list is registered for three
 * roles, and the license state for professionals alone.
 */
import { guardHook } from '@app/core/guards/guard-hook';
import { PageSettings } from '@app/shell/frame/page-settings';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { VerificationRoute } from './api/verification-config';
import { ProvettaLicenseUpdateGuard } from './provetta/wizard/provetta-license-update.guard';
import { VerificationWizardGuard } from './wizard/verification-wizard.guard';

/**
 * The name is repeated in the lazy states, so the two have to be changed together.
 */
export const states: NgHybridStateDeclaration[] = [
  {
    name: 'verification',
    parent: 'app.root',
    url: VerificationRoute.Wizard,
    data: { pageSettings: new PageSettings({ isBreadCrumbs: false }) },
    onEnter: guardHook([VerificationWizardGuard]),
    loadComponent: () => import('./wizard/verification-page.component').then((file) => file.VerificationPageComponent),
  },
];

/** Of service pros alone. */
export const licenseState: NgHybridStateDeclaration = {
  name: 'verification_license',
  parent: 'app.root',
  url: VerificationRoute.License,
  data: { pageSettings: new PageSettings({ isBreadCrumbs: false }) },
  onEnter: guardHook([ProvettaLicenseUpdateGuard]),
  // Imported by itself, so opening the license page doesn't load the wizard page.
  loadComponent: () =>
    import('./provetta/wizard/verification-wizard-license-update.component').then((file) => file.VerificationWizardLicenseUpdateComponent),
};
