/*
 * Builds the addresses of the business profile below that of the settings.
 */
import { BaseRoute } from '@app/core/links/base-route';
import { SettingsRoute } from '@app/features/settings/api/settings-route';

export class BusinessProfileRoute extends BaseRoute {
  static readonly Main = `${SettingsRoute.Main}/business`;
  /**
   * Static fields are set from top to bottom, so Main has to stand above.
   */
  static readonly Profile = `${BusinessProfileRoute.Main}/profile`;
  static readonly JobPreferences = `${BusinessProfileRoute.Main}/job_preferences`;
}
