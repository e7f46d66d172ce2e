/*
 * Declares the tenant's pages under /screening, both of them steps taken on a request that already
 * exists. The abstract state carries the shared address and can't be entered itself.
 */
import { PageSettings } from '@app/shell/frame/page-settings';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';

export const states: NgHybridStateDeclaration[] = [
  { name: 'screening', parent: 'app.root', url: '/screening', abstract: true },
  {
    name: 'screening.wizard',
    url: '/{id:int}/wizard',
    data: { pageSettings: new PageSettings({ isBreadCrumbs: false, isIgnoreContainerOnMobile: false }) },
    // The id has to be a whole number: /screening/139/wizard matches, /screening/wizard does not.
    loadComponent: () => import('./wizard/screening-renter-wizard.component').then((file) => file.ScreeningRenterWizardComponent),
  },
  {
    name: 'screening.verification',
    url: '/{id:int}/verification?application_id',
    data: { pageSettings: new PageSettings({ isBreadCrumbs: false, isIgnoreContainerOnMobile: false }) },
    // The component's code is fetched when the state is first entered.
    loadComponent: () => import('./wizard/screening-verification.component').then((file) => file.ScreeningVerificationComponent),
  },
];
