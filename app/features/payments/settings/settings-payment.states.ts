/*
 * Declares the route of the payment settings page below the app's root state. Its data carries the
 * permission to edit payments and the flag to synchronise, and onEnter lists the guards that stand
 * before the page.
 */
import { FeatureFlagKey } from '@app/back-office/system/api/feature-flag-key';
import { FeatureFlagSyncGuard } from '@app/core/flags/feature-flag-sync.guard';
import { RouteFeatureFlagSync } from '@app/core/flags/route-feature-flag';
import { guardHook } from '@app/core/guards/guard-hook';
import { PermissionGuard } from '@app/core/permissions/guards/permission.guard';
import { RoutePermission } from '@app/core/permissions/guards/route-permission';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { SettingsPaymentRoute } from '../api/settings-payment-route';
import { SettingsPaymentGuard } from './settings-payment.guard';
import { PageSettings } from '@app/shell/frame/page-settings';

/**
 * UI-Router doesn't act on data by itself, so the permission named there needs its guard in
 * onEnter. SettingsPaymentGuard takes nothing from data and reads the user's payments instead.
 */
export const states: NgHybridStateDeclaration[] = [
  {
    name: 'settings_payment',
    parent: 'app.root',
    url: SettingsPaymentRoute.Main,
    // Loaded on demand, which keeps the page out of the bundle that holds these states.
    loadComponent: () => import('./settings-payment-list.component').then((file) => file.SettingsPaymentListComponent),
    data: {
      pageSettings: new PageSettings({ isIgnoreContainerOnMobile: false }),
      permission: new RoutePermission(PermissionSection.Payments, PermissionAction.Edit),
      featureFlagSync: new RouteFeatureFlagSync(FeatureFlagKey.StripeConnect),
    },
    onEnter: guardHook([PermissionGuard, SettingsPaymentGuard, FeatureFlagSyncGuard]),
  },
];
