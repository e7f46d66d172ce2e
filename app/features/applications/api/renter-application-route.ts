import { ApplicationRoute } from './application-route';

/** The renter's own applications. A draft opens in the wizard, with its `id` as a parameter. */
export class RenterApplicationRoute extends ApplicationRoute {
  static readonly Wizard = ApplicationRoute.buildURL(ApplicationRoute.Main, 'wizard');
}
