/*
 * The id in the address has to be digits, and the code of the wizard is fetched only once this
 * state is entered.
 */
import { PageSettings } from '@app/shell/frame/page-settings';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';

export const states: NgHybridStateDeclaration[] = [
  {
    name: 'rental_agreement',
    parent: 'app.root',
    url: '/rentals/{id:[0-9]+}/agreement',
    data: { pageSettings: new PageSettings({ isBreadCrumbs: false, isIgnoreContainerOnMobile: false }) },
    loadComponent: () => import('./agreement-wizard.component').then((file) => file.AgreementWizardComponent),
  },
];
