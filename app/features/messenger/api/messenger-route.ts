import { BaseRoute } from '@app/core/links/base-route';

export class MessengerRoute extends BaseRoute {
  static readonly Main = '/messages';
  /** Opens a thread by the parameters `clientId`, `channel` and `threadId`. */
  static readonly List = MessengerRoute.Main;
  static readonly Publications = BaseRoute.buildURL(MessengerRoute.Main, 'publications');
  static readonly Chat = BaseRoute.buildURL(MessengerRoute.Main, 'chat');
  static readonly Maintenance = BaseRoute.buildURL(MessengerRoute.Main, 'maintenance_requests');
  static readonly Bids = BaseRoute.buildURL(MessengerRoute.Main, 'bidding');
  static readonly View = (query: string) => `${MessengerRoute.Publications}?${query}`;
  static readonly TenantChannel = (clientId: number | string) => `${MessengerRoute.Main}?clientId=${clientId}&channel=tenant`;
}
