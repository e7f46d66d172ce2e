/*
 * Builds the addresses of the screening pages, those of one application lying below the
 * application's own address.
 */
import { BaseRoute } from '@app/core/links/base-route';
import { ApplicationRoute } from '@app/features/applications/api/application-route';

type Id = number | string;

export class ScreeningRoute extends BaseRoute {
  static readonly Main = '/screening';
  static readonly List = '/screening';
  /**
   * The screening comes first, though the address ends with it: View(7, 5) gives
   * /applications/5/screening/7.
   */
  static readonly View = (id: Id, applicationId: Id) => BaseRoute.buildURL(ApplicationRoute.Main, applicationId, 'screening', id);
}

export class LandlordScreeningRoute extends ScreeningRoute {
  /**
   * Without an application the wizard opens with no query.
   */
  static readonly Wizard = (applicationId?: Id) =>
    BaseRoute.buildURL(ScreeningRoute.Main, applicationId ? `wizard?applicationId=${applicationId}` : 'wizard');
  static readonly Request = (applicationId: Id) => BaseRoute.buildURL(ApplicationRoute.Main, applicationId, 'screening');
}
