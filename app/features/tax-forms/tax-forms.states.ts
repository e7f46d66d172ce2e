/*
 * Declares the pages of the tax forms below the reports: an introduction and the wizard. The
 * abstract state has no page of its own and lends its children the `/tax-form` part of the URL.
 * Both components load when they are needed.
 */
import { FeatureFlagKey } from '@app/back-office/system/api/feature-flag-key';
import { FeatureFlagGuard } from '@app/core/flags/feature-flag.guard';
import { RouteFeatureFlag } from '@app/core/flags/route-feature-flag';
import { guardHook } from '@app/core/guards/guard-hook';
import { PermissionGuard } from '@app/core/permissions/guards/permission.guard';
import { RoutePermission } from '@app/core/permissions/guards/route-permission';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { PageSettings } from '@app/shell/frame/page-settings';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';

export const states: NgHybridStateDeclaration[] = [
  { name: 'reports.tax_form', url: '/tax-form', abstract: true },
  {
    name: 'reports.tax_form.purchase',
    url: '/purchase',
    // Carries no guard, unlike the wizard: whoever lacks the right may read the introduction and
    // finds a note there in place of the link.
    loadComponent: () => import('./intro/tax-form-intro.component').then((file) => file.TaxFormIntroComponent),
  },
  {
    name: 'reports.tax_form.wizard',
    url: '/wizard',
    data: {
      featureFlag: new RouteFeatureFlag(FeatureFlagKey.ReportTaxForm),
      accounting: new RoutePermission(PermissionSection.Accounting, PermissionAction.Edit),
      pageSettings: new PageSettings({ isBreadCrumbs: false }),
    },
    onEnter: guardHook([FeatureFlagGuard, PermissionGuard]),
    // Entering runs the guards for the feature flag and for the right to edit the accounting, so a
    // typed URL is checked as well as a link.
    loadComponent: () => import('./wizard/tax-form-wizard.component').then((file) => file.TaxFormWizardComponent),
  },
];
