/*
 * Holds the paths of the first steps, built on one base; the progress path needs a role to be
 * complete.
 */
import { BaseRoute } from '@app/core/links/base-route';

export class OnBoardingRoute extends BaseRoute {
  static readonly Main = '/on_boarding';
  /** Leads on from there. */
  static readonly Redirect = OnBoardingRoute.Main;
  static readonly Role = OnBoardingRoute.buildURL(OnBoardingRoute.Main, 'role');
  static readonly Progress = (role: string) => OnBoardingRoute.buildURL(OnBoardingRoute.Main, role, 'progress');
}
