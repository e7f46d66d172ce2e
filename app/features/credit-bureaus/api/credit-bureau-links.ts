import { BaseRoute } from '@app/core/links/base-route';
import { RentalRoute } from '@app/features/rentals/api/rental-route';

export class CreditBureauRoute extends BaseRoute {
  /** For whoever has yet to choose a lease. */
  static readonly Wizard = BaseRoute.buildURL(RentalRoute.Main, 'rent_reporting');
}

/** Articles of the help site: paths for `supportSiteUrl`. */
export class CreditBureauFaqUrlConfig {
  static readonly WHAT_IS = '/faq/question/811';
  static readonly HOW_TO_ENABLE = '/faq/question/815';
}
