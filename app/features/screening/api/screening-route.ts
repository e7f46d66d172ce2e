import { BaseRoute } from '@app/core/links/base-route';

/** The screening pages of a landlord. */
export class ScreeningRoute extends BaseRoute {
  static readonly Main = '/screening';
  static readonly Wizard = BaseRoute.buildURL(ScreeningRoute.Main, 'wizard');
}
