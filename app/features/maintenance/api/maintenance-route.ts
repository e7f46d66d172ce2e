import { BaseRoute } from '@app/core/links/base-route';

export class MaintenanceRoute extends BaseRoute {
  static readonly Main = '/maintenance';
  static readonly List = MaintenanceRoute.Main;
  /** Where service pros find jobs to bid on; the parameter "id" names one. */
  static readonly Search = BaseRoute.buildURL(MaintenanceRoute.Main, 'search');
  static readonly View = (id: number | string) => BaseRoute.buildURL(MaintenanceRoute.Main, id, 'view');
}
