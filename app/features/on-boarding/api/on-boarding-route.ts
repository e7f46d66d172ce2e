import { BaseRoute } from '@app/shell/links/base-route';

export class OnBoardingRoute extends BaseRoute {
  static readonly Main = '/on_boarding';
}
