import { BaseRoute } from '@app/core/links/base-route';

/** The screening pages of a renter. */
export class TenantScreeningRoute extends BaseRoute {
  static readonly Main = '/screening';
  static readonly Wizard = (id: number | string) => BaseRoute.buildURL(TenantScreeningRoute.Main, id, 'wizard');
}
