import { BaseRoute } from '@app/core/links/base-route';

/** Of an account of the landlord's own at the payment provider. */
export class StripeMerchantRoute extends BaseRoute {
  static readonly Main = '/settings/payments/stripe';
  static readonly View = StripeMerchantRoute.Main;
  static readonly Settings = StripeMerchantRoute.buildURL(StripeMerchantRoute.Main, 'settings');
}
