/*
 * Describes what accounting adds to the portals: routes, settings links and navigation entries,
 * each sorted by the role that sees them. The screens are handed over as import functions, so
 * their code is fetched only when such a function is called. The same path can lead to different
 * screens: "/transactions" has its own states for landlords, professionals and staff, while
 * tenants and owners share one file. Navigation entries point to these paths by plain strings, so
 * a path that changes has to change in both places.
 */
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import type { Feature } from '@app/core/portals/feature';
import { lazyStates } from '@app/core/portals/lazy-states';
import { NavigationMainGroup } from '@app/core/portals/navigation';
import { reconciliationTarget } from '@app/features/reconciliation/api/reconciliation-target';
import { SettingsAccountingRoute } from './settings/api/settings-accounting-route';

/**
 * Shared by the landlord entries of the accounting menu. Income and expense name the group
 * "create-new" instead.
 */
const group = NavigationMainGroup.Accounting;
/**
 * The entries that carry this section belong to accounting as a whole; the settings links ask for
 * AccountingSettings instead.
 */
const section = PermissionSection.Accounting;
/**
 * One object for owners and professionals, so a change to it shows in both menus. Tenants reach
 * the same route through an entry of their own.
 */
const accounting = { place: 1, icon: 'ri-wallet-3-line', label: $localize`Accounting`, route: '/transactions' };

/**
 * In the entry for reconciliation the target is spread last, so its fields win over group, place
 * and label if they share a name. Staff have states here but no navigation entry.
 */
export const feature: Feature = {
  states: {
    landlord: [
      lazyStates('transactions', '/transactions', () => import('./transaction/transaction.states')),
      lazyStates('balances', '/balances', () => import('./balance/balance.states')),
      lazyStates('recurring', '/recurring', () => import('./recurring/recurring.states')),
      lazyStates('management_tools', '/management_tools', () => import('./transaction/fees/management-fee.states')),
      lazyStates('payments', '/payments', () => import('./payment/payment.states')),
      lazyStates('settings_accounting', SettingsAccountingRoute.Accounting, () => import('./settings/settings-accounting.states')),
    ],
    professional: [lazyStates('transactions', '/transactions', () => import('./transaction/professional-transaction.states'))],
    tenant: [lazyStates('transactions', '/transactions', () => import('./transaction/tenant-transaction.states'))],
    owner: [lazyStates('transactions', '/transactions', () => import('./transaction/tenant-transaction.states'))],
    staff: [lazyStates('transactions', '/transactions', () => import('./transaction/staff-transaction.states'))],
  },
  settings: {
    landlord: [
      {
        place: 2,
        icon: 'ri-wallet-3-line',
        title: $localize`Accounting`,
        description: $localize`When invoices are posted, and what is charged when they are paid late.`,
        test: 'accounting',
        links: [
          {
            label: $localize`Invoices & Late Fee`,
            route: SettingsAccountingRoute.Invoices,
            section: PermissionSection.AccountingSettings,
            test: 'accounting-invoices',
          },
          {
            label: $localize`QuickBooks`,
            route: SettingsAccountingRoute.Quickbooks,
            section: PermissionSection.AccountingSettings,
            test: 'accounting-quickbooks',
          },
        ],
      },
    ],
  },
  navigation: {
    landlord: [
      { group, place: 1, label: $localize`Transactions`, route: '/transactions', section },
      { group, place: 2, label: $localize`Recurring`, route: '/recurring', section },
      { group, place: 3, label: $localize`Balances`, route: '/balances', section },
      { group, place: 5, label: $localize`Reconciliation`, ...reconciliationTarget },
      { group, place: 6, label: $localize`Management tools`, route: '/management_tools', section, isForPM: true },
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
