import { FeatureFlagKey } from '@app/back-office/system/api/feature-flag-key';
import { guardHook } from '@app/core/guards/guard-hook';
import { PermissionGuard } from '@app/core/permissions/guards/permission.guard';
import { RoutePermission } from '@app/core/permissions/guards/route-permission';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import type { Feature } from '@app/core/portals/feature';
import { NavigationMainGroup } from '@app/core/portals/navigation';
import { Country } from '@app/features/payments/api/country';
import { plainPage } from '@app/shell/plain/plain-page';

const group = NavigationMainGroup.Accounting;
const section = PermissionSection.Accounting;
const accounting = { place: 1, icon: 'ri-wallet-3-line', label: $localize`Accounting`, route: '/transactions' };

export const feature: Feature = {
  states: {
    landlord: [
      plainPage({
        name: 'transactions',
        url: '/transactions',
        data: { title: $localize`Transactions`, permission: new RoutePermission(section) },
        onEnter: guardHook([PermissionGuard]),
      }),
    ],
  },
  navigation: {
    landlord: [
      { group, place: 1, label: $localize`Transactions`, route: '/transactions', section },
      { group, place: 2, label: $localize`Recurring`, route: '/recurring', section },
      { group, place: 3, label: $localize`Balances`, route: '/balances', section },
      {
        group,
        place: 5,
        label: $localize`Reconciliation`,
        route: '/reconciliation',
        section,
        flag: FeatureFlagKey.Reconciliation,
        countries: [Country.USA, Country.VirginIslandsUSA],
      },
      { group, place: 6, label: $localize`Management tools`, route: '/management_tools', section },
      {
        group: 'create-new',
        place: 5,
        icon: 'ri-add-circle-line',
        label: $localize`Income`,
        route: '/transactions/income/add',
        section,
        action: PermissionAction.Create,
      },
      {
        group: 'create-new',
        place: 6,
        icon: 'ri-indeterminate-circle-line',
        label: $localize`Expense`,
        route: '/transactions/expense/add',
        section,
        action: PermissionAction.Create,
      },
    ],
    tenant: [{ place: 1, icon: 'ri-money-dollar-circle-line', label: $localize`Rent`, route: '/transactions', test: 'rent-item' }],
    owner: [accounting],
    professional: [accounting],
  },
};
