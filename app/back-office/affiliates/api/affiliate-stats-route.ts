/*
 * Addresses of the affiliate pages, derived from one base path that the router states use too.
 */
import { BaseRoute } from '@app/core/links/base-route';

type Id = number | string;

export class AffiliateStatsRoute extends BaseRoute {
  static readonly Main = '/feature/affiliate';
  static readonly Stats = AffiliateStatsRoute.Main;
  /**
   * Puts the user before the affiliate, as the profile state expects.
   */
  static readonly View = (affiliate: Id, user: Id) => BaseRoute.buildURL(AffiliateStatsRoute.Main, 'profile_info', user, affiliate);
}
