/*
 * Declares the pages under the accounting settings. The abstract parent cannot be opened itself;
 * it carries the address, the permission and the guard that its children share, so a new child
 * needs no guard of its own for them.
 */
import { FeatureFlagKey } from '@app/back-office/system/api/feature-flag-key';
import { RouteFeatureFlagSync } from '@app/core/flags/route-feature-flag';
import { guardHook } from '@app/core/guards/guard-hook';
import { PermissionGuard } from '@app/core/permissions/guards/permission.guard';
import { RoutePermission } from '@app/core/permissions/guards/route-permission';
import { PermissionSection } from '@app/core/permissions/permission-section';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';

/**
 * A child belongs to the parent by the prefix of its name, settings_accounting, so renaming the
 * parent means renaming the children. The QuickBooks parameters are dynamic: when they change, the
 * state is not entered again.
 */
export const states: NgHybridStateDeclaration[] = [
  {
    name: 'settings_accounting',
    parent: 'app.root',
    url: '/settings/accounting',
    abstract: true,
    data: { permission: new RoutePermission(PermissionSection.AccountingSettings) },
    onEnter: guardHook([PermissionGuard]),
  },
  {
    name: 'settings_accounting.invoices',
    url: '/invoices',
    // Loaded on the first visit, so the sections stay out of the initial bundle.
    loadComponent: () => import('./settings-accounting-invoice.component').then((file) => file.SettingsAccountingInvoiceComponent),
  },
  {
    name: 'settings_accounting.quickbooks',
    // With these, people come back from QuickBooks Online.
    url: '/quickbooks?code&realmId&state',
    params: { code: { dynamic: true }, realmId: { dynamic: true }, state: { dynamic: true } },
    data: { featureFlagSync: new RouteFeatureFlagSync(FeatureFlagKey.QuickBook, true) },
    loadComponent: () => import('../quickbooks/quickbook.component').then((file) => file.QuickbookComponent),
  },
];
