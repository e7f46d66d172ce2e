/*
 * Builds the addresses of the pages for flagged items and for reviews.
 */
import { BaseRoute } from '@app/core/links/base-route';

type Id = number | string;

export class FlaggedRoute extends BaseRoute {
  /**
   * Must come first, because the fields below use it while the class is being set up.
   */
  static readonly Main = '/security/flagged';
  static readonly Listing = BaseRoute.buildURL(FlaggedRoute.Main, 'listings');
  static readonly RenterProfile = BaseRoute.buildURL(FlaggedRoute.Main, 'renter_profiles');
  static readonly BusinessProfile = BaseRoute.buildURL(FlaggedRoute.Main, 'business_profiles');
}

export class ReviewRoute extends BaseRoute {
  static readonly Main = '/reviews';
  static readonly List = ReviewRoute.Main;
  /**
   * A function, as the address needs an id.
   */
  static readonly View = (id: Id) => BaseRoute.buildURL(ReviewRoute.Main, id);
}
