import { BaseRoute } from '@app/core/links/base-route';

export class LeadRoute extends BaseRoute {
  static readonly Main = '/leads';
  static readonly View = (id: number) => BaseRoute.buildURL(LeadRoute.Main, id, 'view');
}
