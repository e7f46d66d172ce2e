import { BaseRoute } from '@app/core/links/base-route';

export class SettingsRoute extends BaseRoute {
  static readonly Main = '/settings';
  static readonly List = '/settings';
}
