/*
 * Declares the tenant's one inspection page, with the feature flag checked on entry and no
 * permission asked for. The abstract parent gives the address its start and can't be opened
 * itself. `tab` is dynamic: changing it keeps the page in place and doesn't run `onEnter` again.
 */
import { FeatureFlagKey } from '@app/back-office/system/api/feature-flag-key';
import { FeatureFlagGuard } from '@app/core/flags/feature-flag.guard';
import { RouteFeatureFlag } from '@app/core/flags/route-feature-flag';
import { guardHook } from '@app/core/guards/guard-hook';
import { PageSettings } from '@app/shell/frame/page-settings';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';

/** Their list is a part of their home page. */
export const states: NgHybridStateDeclaration[] = [
  { name: 'inspection', parent: 'app.root', url: '/inspection', abstract: true },
  {
    name: 'inspection.view',
    url: '/:id/view/:tab',
    params: { tab: { dynamic: true } },
    data: {
      featureFlag: new RouteFeatureFlag(FeatureFlagKey.Inspections, 'home.main'),
      pageSettings: new PageSettings({ isIgnoreContainerOnMobile: false }),
    },
    onEnter: guardHook([FeatureFlagGuard]),
    loadComponent: () => import('./view/inspection-view.component').then((file) => file.InspectionViewComponent),
  },
];
