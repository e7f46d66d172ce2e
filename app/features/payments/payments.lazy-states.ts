import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import type { Feature } from '@app/core/portals/feature';
import { lazyStates } from '@app/core/portals/lazy-states';
import { NavigationMainGroup, type SettingsItem } from '@app/core/portals/navigation';
import { UserRole } from '@app/core/user/user-role';
import { PaymentGateway } from './api/payment-gateway';
import { SettingsPaymentRoute } from './api/settings-payment-route';
import { StripeConnectAccountRoute } from './api/stripe-connect-account-route';
import { StripeConnectWizardRoute } from './api/stripe-connect-wizard-route';
import { StripeMerchantRoute } from './api/stripe-merchant-route';
import { PageSettings } from '@app/shell/frame/page-settings';

const cards = {
  name: 'gen2account_settings.cards',
  url: '/cards',
  loadComponent: () => import('./cards/credit-cards-page.component').then((file) => file.CreditCardsPageComponent),
  data: { pageSettings: new PageSettings({ isIgnoreContainerOnMobile: false }) },
};

const customerBank = lazyStates(
  'stripe_connect_customer_bank',
  StripeConnectAccountRoute.Bank,
  () => import('./banks/stripe-connect-customer-bank.states'),
);

const onlinePayments = lazyStates('settings_payment', SettingsPaymentRoute.Main, () => import('./settings/settings-payment.states'));

/** Of whoever is paid. */
const payee = [
  cards,
  onlinePayments,
  lazyStates('stripe_connect_account', StripeConnectAccountRoute.Main, () => import('./account/stripe-connect-account.states')),
  lazyStates('gen2stripe_connect_wizard', StripeConnectWizardRoute.Main, () => import('./wizard/stripe-connect-wizard.states')),
];

const merchant = lazyStates('stripe_merchant', StripeMerchantRoute.Main, () => import('./merchant/stripe-merchant.states'));

const paymentSettings = (description: string): SettingsItem => ({
  place: 3,
  icon: 'ri-bank-line',
  title: $localize`Online payments`,
  description,
  test: 'online-payments',
  links: [
    {
      label: $localize`Payment accounts`,
      route: SettingsPaymentRoute.List,
      section: PermissionSection.Payments,
      action: PermissionAction.Edit,
      test: 'payment-accounts',
    },
  ],
});
const payeeSettings = paymentSettings($localize`How you are paid, and to which bank account.`);

const landlordSettings: SettingsItem = {
  ...payeeSettings,
  links: [
    ...payeeSettings.links,
    {
      label: $localize`Payment settings`,
      route: StripeConnectAccountRoute.Settings,
      section: PermissionSection.Payments,
      action: PermissionAction.Edit,
      gateway: PaymentGateway.StripeConnect,
      test: 'payment-settings',
    },
  ],
};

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
  states: { landlord: [...payee, merchant], tenant: [cards, customerBank, onlinePayments], owner: payee, professional: payee },
  settings: {
    landlord: [landlordSettings, cardSettings(UserRole.Landlord)],
    tenant: [paymentSettings($localize`The bank accounts with which you pay.`), cardSettings()],
    owner: [payeeSettings, cardSettings()],
    professional: [payeeSettings, cardSettings()],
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
