/*
 * Declares the account pages as children of one abstract state, which holds the permission, the
 * feature flags and the guards they have in common. Entering a child from elsewhere enters the
 * parent first, so the common guards come before those of the child. Moving from tab to tab keeps
 * the parent entered, and its `onEnter` does not run again. Each page is loaded on demand.
 */
import { FeatureFlagKey } from '@app/back-office/system/api/feature-flag-key';
import { FeatureFlagSyncGuard } from '@app/core/flags/feature-flag-sync.guard';
import { RouteFeatureFlagSync } from '@app/core/flags/route-feature-flag';
import { guardHook } from '@app/core/guards/guard-hook';
import { PermissionGuard } from '@app/core/permissions/guards/permission.guard';
import { RoutePermission } from '@app/core/permissions/guards/route-permission';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { UserRole } from '@app/core/user/user-role';
import { RouteUserRole } from '@app/shell/guards/route-user-role';
import { UserRoleGuard } from '@app/shell/guards/user-role.guard';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { StripeConnectAccountRoute } from '../api/stripe-connect-account-route';
import { propertyBankFilter } from '../banks/property-bank.filter';
import { FasterPaymentTermsGuard } from './settings/faster-payment-terms.guard';
import { StripeConnectAccountGuard } from './stripe-connect-account.guard';

/**
 * Shared by the two states below that run `UserRoleGuard`. UI-Router lets the data of a child
 * inherit from its parent, so this adds a role and leaves the permission and flags in place.
 */
const ofLandlord = { userRole: new RouteUserRole([UserRole.Landlord, UserRole.LandlordAdmin]) };

/**
 * The names matter beyond this list: the guard redirects to `stripe_connect_account.entity` by its
 * name, and the part before the dot ties a child to its parent.
 */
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
    // The address and the params both come from `propertyBankFilter`, so a change to the filter
    // reaches both together.
    loadComponent: () => import('../banks/stripe-connect-account-link.component').then((file) => file.StripeConnectAccountLinkComponent),
  },
  {
    name: 'stripe_connect_account.entity',
    url: '/entities',
    // Here the guard sends an unverified main account that has a bank, with `reloaded` set to
    // false.
    loadComponent: () =>
      import('./entity/stripe-connect-account-entity.component').then((file) => file.StripeConnectAccountEntityComponent),
  },
  {
    name: 'stripe_connect_account.settings',
    url: '/settings',
    data: ofLandlord,
    onEnter: guardHook([UserRoleGuard]),
    loadComponent: () =>
      import('./settings/stripe-connect-account-settings.component').then((file) => file.StripeConnectAccountSettingsComponent),
  },
  {
    name: 'stripe_connect_account.faster_payments',
    url: '/faster_payments',
    data: ofLandlord,
    onEnter: guardHook([UserRoleGuard, FasterPaymentTermsGuard]),
    // No tab leads here. Besides the role, this page has a guard of its own for the terms.
    loadComponent: () =>
      import('./settings/stripe-connect-account-faster-payment-terms.component').then(
        (file) => file.StripeConnectAccountFasterPaymentTermsComponent,
      ),
  },
  {
    name: 'stripe_connect_account.tax',
    url: '/tax',
    loadComponent: () => import('./tax/stripe-connect-account-tax.component').then((file) => file.StripeConnectAccountTaxComponent),
  },
];
