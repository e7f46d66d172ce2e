/*
 * Holds the addresses of the wizard. Main has to come first, since the other two are built from it
 * while the class is being set up.
 */
import { BaseRoute } from '@app/core/links/base-route';

/** Opens an account by which somebody is paid. */
export class StripeConnectWizardRoute extends BaseRoute {
  static readonly Main = '/settings/payments/stripe_connect/wizard';
  static readonly Individual = StripeConnectWizardRoute.buildURL(StripeConnectWizardRoute.Main, 'individual');
  static readonly Business = StripeConnectWizardRoute.buildURL(StripeConnectWizardRoute.Main, 'business');
}
