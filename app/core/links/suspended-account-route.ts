/*
 * Gives one address two names; `Main` must stay above `View`, which reads it while the class is
 * initialised.
 */
import { BaseRoute } from './base-route';

export class SuspendedAccountRoute extends BaseRoute {
  static readonly Main = '/suspended_account';
  static readonly View = SuspendedAccountRoute.Main;
}
