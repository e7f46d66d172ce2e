/*
 * Routes an address such as /agreement/4/terms to the signing wizard, which is loaded on demand;
 * the abstract parent only adds the first part of the path, and ids must be digits.
 */
import { PageSettings } from '@app/shell/frame/page-settings';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';

export const states: NgHybridStateDeclaration[] = [
  { name: 'gen2owner_agreement', parent: 'app.root', url: '/agreement', abstract: true },
  {
    name: 'gen2owner_agreement.view',
    url: '/{id:[0-9]+}/terms',
    data: { pageSettings: new PageSettings({ isBreadCrumbs: false, isMobileNavigation: false, isIgnoreContainerOnMobile: false }) },
    loadComponent: () => import('./agreement-wizard.component').then((file) => file.AgreementWizardComponent),
  },
];
