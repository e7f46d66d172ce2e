import { BaseRoute } from '@app/shell/links/base-route';

export class LogoutRoute extends BaseRoute {
  static readonly Logout = '/logout';
}
