import { PageSettings } from '@app/shell/frame/page-settings';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';

export const states: NgHybridStateDeclaration[] = [
  { name: 'rentals', parent: 'app.root', url: '/rentals', abstract: true },
  {
    name: 'rentals.agreement',
    url: '/:id/agreement',
    data: { pageSettings: new PageSettings({ isBreadCrumbs: false, isIgnoreContainerOnMobile: false }) },
    loadComponent: () => import('./agreement-wizard.component').then((file) => file.AgreementWizardComponent),
  },
];
