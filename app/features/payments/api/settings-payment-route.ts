/*
 * Builds the address of the payments page below the main settings address.
 */
import { BaseRoute } from '@app/core/links/base-route';
import { SettingsRoute } from '@app/features/settings/api/settings-route';

export class SettingsPaymentRoute extends BaseRoute {
  static readonly Main = SettingsPaymentRoute.buildURL(SettingsRoute.Main, 'payments');
  /**
   * Static fields are set from top to bottom, so `Main` must come first.
   */
  static readonly List = SettingsPaymentRoute.Main;
}
