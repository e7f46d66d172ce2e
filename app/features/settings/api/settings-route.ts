import { BaseRoute } from '@app/core/links/base-route';

export class SettingsRoute extends BaseRoute {
  static readonly Main = '/settings';
  static readonly List = '/settings';
}

/** The subject of "/settings" whose links are the tabs of the user's own account. */
export const ACCOUNT_SETTINGS = 'account-settings';
