import { PermissionSection } from '@app/core/permissions/permission-section';
import type { Feature } from '@app/core/portals/feature';
import { lazyStates } from '@app/core/portals/lazy-states';
import { NavigationMainGroup, type SettingsItem } from '@app/core/portals/navigation';
import { UserRole } from '@app/core/user/user-role';
import { StripeConnectAccountRoute } from './api/stripe-connect-account-route';

const cards = {
  name: 'gen2account_settings.cards',
  url: '/cards',
  loadComponent: () => import('./cards/credit-cards-page.component').then((file) => file.CreditCardsPageComponent),
};

const customerBank = lazyStates(
  'stripe_connect_customer_bank',
  StripeConnectAccountRoute.Bank,
  () => import('./banks/stripe-connect-customer-bank.states'),
);

/** Of whoever is paid. */
const payee = [
  cards,
  lazyStates('stripe_connect_account', StripeConnectAccountRoute.Main, () => import('./account/stripe-connect-account.states')),
];

/** Those of a landlord's account are closed to the team. */
const cardSettings = (role?: UserRole): SettingsItem => ({
  place: 5,
  icon: 'ri-bank-card-line',
  title: $localize`My cards`,
  description: $localize`With which you pay online.`,
  test: 'cards',
  links: [{ label: $localize`Saved cards`, route: '/settings/account/cards', test: 'saved-cards', role }],
});

export const feature: Feature = {
  states: { landlord: payee, tenant: [cards, customerBank], owner: payee, professional: payee },
  settings: {
    landlord: [cardSettings(UserRole.Landlord)],
    tenant: [cardSettings()],
    owner: [cardSettings()],
    professional: [cardSettings()],
  },
  navigation: {
    landlord: [
      {
        group: NavigationMainGroup.Accounting,
        place: 4,
        label: $localize`Payments`,
        route: '/payments',
        section: PermissionSection.Accounting,
      },
    ],
  },
};
