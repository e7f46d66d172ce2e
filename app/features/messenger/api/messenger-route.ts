import { BaseRoute } from '@app/core/links/base-route';

export class MessengerRoute extends BaseRoute {
  /** Opens a thread by the parameters `clientId`, `channel` and `threadId`. */
  static readonly List = '/messages';
}
