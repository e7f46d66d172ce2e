import { BaseRoute } from '@app/core/links/base-route';
import { SettingsRoute } from '@app/features/settings/api/settings-route';

export class RenterProfileRoute extends BaseRoute {
  static readonly Main = BaseRoute.buildURL(SettingsRoute.Main, 'renter');
  static readonly SearchPreferences = BaseRoute.buildURL(RenterProfileRoute.Main, 'public_profile');
}
