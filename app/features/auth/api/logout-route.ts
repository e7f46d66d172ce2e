/*
 * Keeps the path `/logout` as a constant for links.
 */
import { BaseRoute } from '@app/core/links/base-route';

export class LogoutRoute extends BaseRoute {
  static readonly Logout = '/logout';
}
