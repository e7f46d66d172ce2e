/*
 * Holds the addresses of the pages around the payout account, all of them built on one main
 * address.
 */
import { BaseRoute } from '@app/core/links/base-route';

/** The account by which somebody is paid, and the banks with which tenants pay. */
export class StripeConnectAccountRoute extends BaseRoute {
  /**
   * The one address written out in full; changing it moves the pages below with it. It must stay
   * the first field, as the others read it while the class is being set up.
   */
  static readonly Main = '/settings/payments/stripe_connect/account';
  static readonly Bank = StripeConnectAccountRoute.buildURL(StripeConnectAccountRoute.Main, 'bank');
  static readonly Link = StripeConnectAccountRoute.buildURL(StripeConnectAccountRoute.Main, 'link');
  static readonly Entities = StripeConnectAccountRoute.buildURL(StripeConnectAccountRoute.Main, 'entities');
  static readonly Settings = StripeConnectAccountRoute.buildURL(StripeConnectAccountRoute.Main, 'settings');
  static readonly Tax = StripeConnectAccountRoute.buildURL(StripeConnectAccountRoute.Main, 'tax');
  static readonly FasterPayments = StripeConnectAccountRoute.buildURL(StripeConnectAccountRoute.Main, 'faster_payments');
}
