import { BaseRoute } from '@app/core/links/base-route';

export class OnBoardingRoute extends BaseRoute {
  static readonly Main = '/on_boarding';
}
