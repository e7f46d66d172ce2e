import { BaseRoute } from '@app/core/links/base-route';

export class ApplicationRoute extends BaseRoute {
  static readonly Main = '/applications';
  /** Of the renter. */
  static readonly Edit = (id: number) => BaseRoute.buildURL(ApplicationRoute.Main, id, 'edit');
}
