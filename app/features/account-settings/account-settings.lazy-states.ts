import { FeatureFlagKey } from '@app/back-office/system/api/feature-flag-key';
import { FeatureFlagSyncGuard } from '@app/core/flags/feature-flag-sync.guard';
import { RouteFeatureFlagSync } from '@app/core/flags/route-feature-flag';
import { guardHook } from '@app/core/guards/guard-hook';
import type { Feature } from '@app/core/portals/feature';
import type { SettingsItem } from '@app/core/portals/navigation';
import { UserRole } from '@app/core/user/user-role';
import { PageSettings } from '@app/shell/frame/page-settings';
import { RouteUserRole } from '@app/shell/guards/route-user-role';
import { UserRoleGuard } from '@app/shell/guards/user-role.guard';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { ACCOUNT_SETTINGS } from '@app/features/settings/api/settings-route';
import { AccountRoute } from './api/account-route';

const pages: NgHybridStateDeclaration[] = [
  {
    name: 'gen2account_settings.profile',
    url: '/profile',
    loadComponent: () => import('./profile/account-profile.component').then((file) => file.AccountProfileComponent),
  },
  {
    name: 'gen2account_settings.security',
    url: '/security',
    loadComponent: () => import('./security/account-security.component').then((file) => file.AccountSecurityComponent),
  },
  {
    name: 'gen2account_settings.notifications',
    url: '/notifications',
    loadComponent: () => import('./notifications/account-notification.component').then((file) => file.AccountNotificationComponent),
  },
];

const integrations = {
  name: 'gen2account_settings.integrations',
  url: '/integrations',
  data: { featureFlagSync: new RouteFeatureFlagSync(FeatureFlagKey.GoogleCalendar) },
  onEnter: guardHook([FeatureFlagSyncGuard]),
  loadComponent: () => import('./integrations/account-integration.component').then((file) => file.AccountIntegrationComponent),
};

/** A team member is removed by the landlord. */
const cancel = {
  name: 'gen2account_settings.cancel',
  url: '/cancel',
  data: {
    pageSettings: new PageSettings({ isBreadCrumbs: false }),
    userRole: new RouteUserRole([UserRole.Landlord, UserRole.Tenant, UserRole.Owner, UserRole.Professional]),
  },
  onEnter: guardHook([UserRoleGuard]),
  loadComponent: () => import('./cancel/account-cancel-wizard.component').then((file) => file.AccountCancelWizardComponent),
};

/** Its links are the tabs of these pages as well. Those without a page in a portal are left out there. */
const item: SettingsItem = {
  place: 0,
  icon: 'ri-account-circle-line',
  title: $localize`Account settings`,
  description: $localize`Lets you control and update account information and enable other products.`,
  test: ACCOUNT_SETTINGS,
  links: [
    { label: $localize`Profile`, route: AccountRoute.Profile, test: 'profile' },
    {
      label: $localize`My cards`,
      route: AccountRoute.Cards,
      test: 'cards',
      role: [UserRole.Landlord, UserRole.Tenant, UserRole.Owner, UserRole.Professional],
    },
    { label: $localize`Security`, route: AccountRoute.Security, test: 'security' },
    { label: $localize`Integrations`, route: AccountRoute.Integrations, test: 'integrations' },
    { label: $localize`Notifications`, route: AccountRoute.Notifications, test: 'notifications' },
  ],
};

/** Staff have two pages of their own. */
const staffItem: SettingsItem = {
  ...item,
  description: $localize`Lets you control and update account information.`,
  links: [
    { label: $localize`Profile`, route: '/settings/profile', test: 'profile' },
    { label: $localize`Security`, route: '/settings/profile/security', test: 'security' },
  ],
};

const all = [...pages, cancel];

export const feature: Feature = {
  states: {
    everyone: [{ name: 'gen2account_settings', parent: 'app.root', url: AccountRoute.Main, abstract: true }],
    landlord: [...all, integrations],
    tenant: all,
    owner: all,
    professional: [...all, integrations],
    staff: [
      {
        name: 'staff_profile',
        parent: 'app.root',
        url: '/settings/profile',
        loadComponent: () => import('./staff/staff-profile.component').then((file) => file.StaffProfileComponent),
      },
      {
        name: 'staff_security',
        parent: 'app.root',
        url: '/settings/profile/security',
        loadComponent: () => import('./staff/staff-security.component').then((file) => file.StaffSecurityComponent),
      },
    ],
  },
  settings: { landlord: [item], tenant: [item], owner: [item], professional: [item], staff: [staffItem] },
};
