import { SettingsRoute } from '@app/features/settings/api/settings-route';
import { BaseRoute } from '@app/core/links/base-route';

export class AccountRoute extends BaseRoute {
  static readonly Main = this.buildURL(SettingsRoute.Main, 'account');
  static readonly Profile = this.buildURL(this.Main, 'profile');
  static readonly Cancel = this.buildURL(this.Main, 'cancel');
  static readonly Cards = this.buildURL(this.Main, 'cards');
  static readonly Security = this.buildURL(this.Main, 'security');
  static readonly Integrations = this.buildURL(this.Main, 'integrations');
  static readonly Notifications = this.buildURL(this.Main, 'notifications');
}
