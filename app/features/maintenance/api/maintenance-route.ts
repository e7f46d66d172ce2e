import { BaseRoute } from '@app/core/links/base-route';

export class MaintenanceRoute extends BaseRoute {
  static readonly Main = '/maintenance';
  static readonly List = MaintenanceRoute.Main;
  static readonly View = (id: number | string) => BaseRoute.buildURL(MaintenanceRoute.Main, id, 'view');
}
