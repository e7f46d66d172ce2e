/*
 * Declares the wizard's state below `app.root`, at the edit address of an application, whose id is
 * the parameter `id`.
 */
import { PageSettings } from '@app/shell/frame/page-settings';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { ApplicationRoute } from '../api/application-route';

export const states: NgHybridStateDeclaration[] = [
  {
    name: 'application',
    parent: 'app.root',
    url: ApplicationRoute.Edit(':id'),
    data: { pageSettings: new PageSettings({ isBreadCrumbs: false, isIgnoreContainerOnMobile: false }) },
    // The component is imported on demand, which keeps it out of the first download.
    loadComponent: () => import('./application-wizard.component').then((file) => file.ApplicationWizardComponent),
  },
];
