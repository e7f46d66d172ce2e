import { BaseRoute } from '@app/core/links/base-route';

export class ApplicationRoute extends BaseRoute {
  static readonly Main = '/applications';
  static readonly List = ApplicationRoute.Main;
  /** Of the landlord. */
  static readonly View = (id: number | string) => BaseRoute.buildURL(ApplicationRoute.Main, id, 'details');
  /** Of the renter. */
  static readonly Edit = (id: number | string) => BaseRoute.buildURL(ApplicationRoute.Main, id, 'edit');
}

export class LandlordApplicationRoute extends ApplicationRoute {
  /** Goes on with a draft, if it is given one. */
  static readonly Wizard = (id?: number | string) => BaseRoute.buildURL(ApplicationRoute.Main, id ? `wizard?id=${id}` : 'wizard');
}
