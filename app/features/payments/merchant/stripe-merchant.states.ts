/*
 * Declares the two pages of the merchant account below one abstract state, which carries the
 * address, the permission and the guards for both.
 */
import { guardHook } from '@app/core/guards/guard-hook';
import { PermissionGuard } from '@app/core/permissions/guards/permission.guard';
import { RoutePermission } from '@app/core/permissions/guards/route-permission';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { StripeMerchantRoute } from '../api/stripe-merchant-route';
import { StripeMerchantGuard } from './stripe-merchant.guard';

/**
 * The guards run when the parent is entered. Going from one tab to the other keeps the parent, so
 * they aren't asked again.
 */
export const states: NgHybridStateDeclaration[] = [
  {
    name: 'stripe_merchant',
    parent: 'app.root',
    url: StripeMerchantRoute.Main,
    abstract: true,
    data: { permission: new RoutePermission(PermissionSection.Payments, PermissionAction.Edit) },
    onEnter: guardHook([PermissionGuard, StripeMerchantGuard]),
  },
  {
    name: 'stripe_merchant.view',
    url: '',
    // The empty url makes this the page at the address of the parent itself.
    loadComponent: () => import('./stripe-merchant-view.component').then((file) => file.StripeMerchantViewComponent),
  },
  {
    name: 'stripe_merchant.settings',
    url: '/settings',
    // Each page is fetched only when its state is first opened.
    loadComponent: () => import('./stripe-merchant-settings.component').then((file) => file.StripeMerchantSettingsComponent),
  },
];
