/*
 * Holds the path of the home page, under two names for one address.
 */
import { BaseRoute } from './base-route';

export class HomeRoute extends BaseRoute {
  static readonly Main = '/';
  static readonly View = HomeRoute.Main;
}
