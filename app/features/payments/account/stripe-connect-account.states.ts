import { FeatureFlagKey } from '@app/back-office/system/api/feature-flag-key';
import { FeatureFlagSyncGuard } from '@app/core/flags/feature-flag-sync.guard';
import { RouteFeatureFlagSync } from '@app/core/flags/route-feature-flag';
import { guardHook } from '@app/core/guards/guard-hook';
import { PermissionGuard } from '@app/core/permissions/guards/permission.guard';
import { RoutePermission } from '@app/core/permissions/guards/route-permission';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { StripeConnectAccountRoute } from '../api/stripe-connect-account-route';
import { propertyBankFilter } from '../banks/property-bank.filter';
import { StripeConnectAccountGuard } from './stripe-connect-account.guard';

export const states: NgHybridStateDeclaration[] = [
  {
    name: 'stripe_connect_account',
    parent: 'app.root',
    url: StripeConnectAccountRoute.Main,
    abstract: true,
    // Not by whoever has just been led here.
    params: { reloaded: { value: true, dynamic: true } },
    data: {
      permission: new RoutePermission(PermissionSection.Payments, PermissionAction.Edit),
      featureFlagSync: [
        new RouteFeatureFlagSync(FeatureFlagKey.StripeConnect, true),
        new RouteFeatureFlagSync(FeatureFlagKey.StripeConnectDocumentsUpload),
      ],
    },
    onEnter: guardHook([PermissionGuard, FeatureFlagSyncGuard, StripeConnectAccountGuard]),
  },
  {
    name: 'stripe_connect_account.bank',
    url: '/bank',
    loadComponent: () => import('../banks/stripe-connect-account-bank.component').then((file) => file.StripeConnectAccountBankComponent),
  },
  {
    name: 'stripe_connect_account.link',
    url: `/link${propertyBankFilter.url}`,
    params: propertyBankFilter.params,
    loadComponent: () => import('../banks/stripe-connect-account-link.component').then((file) => file.StripeConnectAccountLinkComponent),
  },
  {
    name: 'stripe_connect_account.entity',
    url: '/entities',
    loadComponent: () =>
      import('./entity/stripe-connect-account-entity.component').then((file) => file.StripeConnectAccountEntityComponent),
  },
  {
    name: 'stripe_connect_account.tax',
    url: '/tax',
    loadComponent: () => import('./tax/stripe-connect-account-tax.component').then((file) => file.StripeConnectAccountTaxComponent),
  },
];
