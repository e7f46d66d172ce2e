/*
 * Declares the pages on which insurance is offered and bought, each loaded when it is first
 * visited.
 */
import { PageSettings } from '@app/shell/frame/page-settings';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';

/** Below the rental that is to be insured. */
export const insuranceStates: NgHybridStateDeclaration[] = [
  {
    name: 'rental.insurancePromo',
    url: '/{id:int}/insurance/promo?flow&branch',
    loadComponent: () => import('../promo/insurance-promo.component').then((file) => file.InsurancePromoComponent),
  },
  {
    name: 'rental.wizard',
    url: '/{id:int}/wizard/{categoryId:insurance}?flow&branch&start&dwelling',
    data: { pageSettings: new PageSettings({ isBreadCrumbs: false, isIgnoreContainerOnMobile: false }) },
    // The pattern `{categoryId:insurance}` matches that word alone. `start` and `dwelling` bring
    // along what was chosen on the promo page.
    loadComponent: () => import('../wizard/insurance-wizard.component').then((file) => file.InsuranceWizardComponent),
  },
];
