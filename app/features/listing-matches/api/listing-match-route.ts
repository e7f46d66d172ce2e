/*
 * Holds the path of the premium leads page, with the list sitting at the main path itself.
 */
import { BaseRoute } from '@app/core/links/base-route';

export class ListingMatchRoute extends BaseRoute {
  static readonly Main = '/premium_leads';
  static readonly List = ListingMatchRoute.Main;
}
