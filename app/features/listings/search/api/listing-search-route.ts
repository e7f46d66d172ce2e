/*
 * Builds the addresses of the rental search and of a single listing, both below one base path.
 */
import { BaseRoute } from '@app/core/links/base-route';

export class ListingSearchRoute extends BaseRoute {
  static readonly Main = '/applications/listings';
  static readonly Search = BaseRoute.buildURL(ListingSearchRoute.Main, 'search');
  /** By the partner’s number. */
  static readonly View = (id: number | string) => BaseRoute.buildURL(ListingSearchRoute.Main, id, 'view');
}
