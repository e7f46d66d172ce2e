import { BaseRoute } from '@app/core/links/base-route';

export class TaskRoute extends BaseRoute {
  static readonly Main = '/todo';
  static readonly List = TaskRoute.Main;
  static readonly View = (id: number | string) => BaseRoute.buildURL(TaskRoute.Main, id, 'view');
}
