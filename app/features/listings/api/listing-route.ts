/*
 * Builds the landlord's paths to listings, all from the root in `Main`.
 */
import { BaseRoute } from '@app/core/links/base-route';

type Id = number | string;

export class ListingBaseRoute extends BaseRoute {
  /**
   * Typed as `string` and not as its literal, so a subclass may set another path. It stands before
   * `List`, which reads it while the class is being set up.
   */
  static readonly Main: string = '/listings';
  static readonly List: string = ListingBaseRoute.Main;
}

/** Of the landlord. */
export class ListingRoute extends ListingBaseRoute {
  /** With the `unit_id` as a parameter it begins there. */
  static readonly Wizard = BaseRoute.buildURL(ListingBaseRoute.Main, 'wizard');
  static readonly View = (id: Id) => BaseRoute.buildURL(ListingBaseRoute.Main, id, 'details');
  static readonly Stats = (id: Id) => BaseRoute.buildURL(ListingBaseRoute.Main, id, 'stats');
}

export const listingList = { name: $localize`Listings`, link: ListingRoute.List };
