/*
 * Declares the two routes into the rent reporting wizard. Both share the flag, the guard, the page
 * settings and the component, so they differ in name and address alone.
 */
import { FeatureFlagKey } from '@app/back-office/system/api/feature-flag-key';
import { FeatureFlagGuard } from '@app/core/flags/feature-flag.guard';
import { RouteFeatureFlag } from '@app/core/flags/route-feature-flag';
import { guardHook } from '@app/core/guards/guard-hook';
import { PageSettings } from '@app/shell/frame/page-settings';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';

/**
 * The flag lies in the data of the state, next to the guard that runs on entering it.
 */
const wizard = (name: string, url: string): NgHybridStateDeclaration => ({
  name,
  url,
  data: {
    featureFlag: new RouteFeatureFlag(FeatureFlagKey.CreditBureaus),
    pageSettings: new PageSettings({ isBreadCrumbs: false, isIgnoreContainerOnMobile: false }),
  },
  onEnter: guardHook([FeatureFlagGuard]),
  // Imported when the state is loaded, which keeps the wizard out of the code that declares the
  // routes.
  loadComponent: () => import('../wizard/credit-bureau-wizard.component').then((file) => file.CreditBureauWizardComponent),
});

/** For a rental, and for whoever has yet to choose one. */
export const creditBureauStates: NgHybridStateDeclaration[] = [
  wizard('rental.rentReporting', '/rent_reporting'),
  wizard('rental.viewRentReporting', '/{id:int}/view/rent_reporting'),
];
