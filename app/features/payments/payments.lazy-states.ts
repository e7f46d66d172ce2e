/*
 * Tells the app which payment pages, settings links and menu entries each portal has. The pages
 * are only named here and fetched when they are opened. Whether a link is shown depends on the
 * gateways of the account owner: the conditions in the middle of the file sort payees into
 * connected, paid through their own account, or not set up, and payeeSettings() puts the links
 * together from them.
 */
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import type { Feature } from '@app/core/portals/feature';
import { lazyStates } from '@app/core/portals/lazy-states';
import { NavigationMainGroup, type SettingsItem, type SettingsLink } from '@app/core/portals/navigation';
import type { User } from '@app/core/user/user';
import { PaymentGateway } from './api/payment-gateway';
import { PaymentGatewayHelper } from './api/payment-gateway.helper';
import { SettingsPaymentRoute } from './api/settings-payment-route';
import { StripeConnectAccountRoute } from './api/stripe-connect-account-route';
import { StripeConnectWizardRoute } from './api/stripe-connect-wizard-route';
import { StripeMerchantRoute } from './api/stripe-merchant-route';
import { PageSettings } from '@app/shell/frame/page-settings';

/**
 * A full state and not a lazy group, as it is a single page. The dot in the name hangs it below
 * gen2account_settings, whose url comes before its own.
 */
const cards = {
  name: 'gen2account_settings.cards',
  url: '/cards',
  loadComponent: () => import('./cards/credit-cards-page.component').then((file) => file.CreditCardsPageComponent),
  data: { pageSettings: new PageSettings({ isIgnoreContainerOnMobile: false }) },
};

/**
 * For tenants, at the same route to which the bank link of payees leads. The two never meet,
 * because a portal registers only one of them.
 */
const customerBank = lazyStates(
  'stripe_connect_customer_bank',
  StripeConnectAccountRoute.Bank,
  () => import('./banks/stripe-connect-customer-bank.states'),
);

/**
 * Kept apart from the list of payees, since tenants have these pages too.
 */
const onlinePayments = lazyStates('settings_payment', SettingsPaymentRoute.Main, () => import('./settings/settings-payment.states'));

/** Of whoever is paid. */
const payee = [
  cards,
  onlinePayments,
  lazyStates('stripe_merchant', StripeMerchantRoute.Main, () => import('./merchant/stripe-merchant.states')),
  lazyStates('stripe_connect_account', StripeConnectAccountRoute.Main, () => import('./account/stripe-connect-account.states')),
  lazyStates('gen2stripe_connect_wizard', StripeConnectWizardRoute.Main, () => import('./wizard/stripe-connect-wizard.states')),
];

/**
 * Spread into the links below, so that each of them asks for the right to edit payments.
 */
const right = { section: PermissionSection.Payments, action: PermissionAction.Edit };
const { Stripe, StripeConnect } = PaymentGateway;
/**
 * Both are needed: a gateway that is allowed but not enabled yet still counts as not set up.
 */
const isSetUp = ({ payments }: User, gateway: PaymentGateway): boolean =>
  PaymentGatewayHelper.isGatewayAllowed(payments, gateway) && PaymentGatewayHelper.isGatewayEnabled(payments, gateway);
/**
 * Adds the condition to the right, to be spread into a link.
 */
const isPaidTo = (gateway: PaymentGateway) => ({ ...right, isFor: (owner: User) => isSetUp(owner, gateway) });
/** One is enough: who has both is paid to the connected one. */
const isPaidToMerchant = { ...right, isFor: (owner: User) => isSetUp(owner, Stripe) && !isSetUp(owner, StripeConnect) };

/**
 * One entry with the same place, icon and title for whoever sees it. Only the description and the
 * links differ.
 */
const paymentItem = (description: string, links: SettingsLink[]): SettingsItem => ({
  place: 3,
  icon: 'ri-bank-line',
  title: $localize`Online payments`,
  description,
  test: 'online-payments',
  links,
});

/**
 * Has no condition on a gateway, so tenants see it whatever their account can do.
 */
const accounts = { label: $localize`Payment accounts`, route: SettingsPaymentRoute.List, test: 'payment-accounts', ...right };
/**
 * The same link under another label, which has to come after the spread to win.
 */
const setUp = {
  ...accounts,
  label: $localize`Set up`,
  // Shown while some payment is allowed but neither gateway is set up. It goes away with the first
  // one that is, when the links of that gateway take its place. Somebody with both gets the links
  // of the connected one alone.
  isFor: (owner: User) =>
    PaymentGatewayHelper.hasAllowedPayment(owner.payments) && !isSetUp(owner, StripeConnect) && !isSetUp(owner, Stripe),
};

/** How somebody is paid: through the connected account, through one of their own, or not yet. */
const payeeSettings = (isLandlord = false): SettingsItem =>
  paymentItem($localize`How you are paid, and to which bank account.`, [
    setUp,
    { label: $localize`Entities`, route: StripeConnectAccountRoute.Entities, test: 'payment-entities', ...isPaidTo(StripeConnect) },
    { label: $localize`Bank account`, route: StripeConnectAccountRoute.Bank, test: 'payment-bank', ...isPaidTo(StripeConnect) },
    ...(isLandlord
      ? [
          { label: $localize`Properties`, route: StripeConnectAccountRoute.Link, test: 'payment-properties', ...isPaidTo(StripeConnect) },
          {
            label: $localize`Payment settings`,
            route: StripeConnectAccountRoute.Settings,
            test: 'payment-settings',
            ...isPaidTo(StripeConnect),
          },
        ]
      : []),
    { label: $localize`Tax forms`, route: StripeConnectAccountRoute.Tax, test: 'payment-tax', ...isPaidTo(StripeConnect) },
    { label: $localize`Payment account`, route: StripeMerchantRoute.View, test: 'merchant', ...isPaidToMerchant },
    ...(isLandlord
      ? [{ label: $localize`Payment settings`, route: StripeMerchantRoute.Settings, test: 'merchant-settings', ...isPaidToMerchant }]
      : []),
  ]);

/**
 * Owners and professionals get the same pages as landlords but fewer links: five against three
 * when connected, two against one with an account of their own. Tenants pay and aren't paid, so
 * they get cards, their bank and the list of accounts, but no merchant pages.
 */
export const feature: Feature = {
  states: { landlord: payee, tenant: [cards, customerBank, onlinePayments], owner: payee, professional: payee },
  settings: {
    landlord: [payeeSettings(true)],
    tenant: [paymentItem($localize`The bank accounts with which you pay.`, [accounts])],
    owner: [payeeSettings()],
    professional: [payeeSettings()],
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
