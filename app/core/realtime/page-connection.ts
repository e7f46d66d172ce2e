import type { ChannelAuthorizationHandler } from 'pusher-js';
import Pusher from 'pusher-js/dist/web/pusher.js';
import { Subject } from 'rxjs';
import type { SocketSettings } from '../config/api-config';
import type { SocketConnection, SocketMessage } from './socket-connection';
import { SocketHub } from './socket-hub';
import { socketOptions } from './socket-options';

/** A connection of the page's own, where no worker shares one. */
export class PageConnection implements SocketConnection {
  readonly events$ = new Subject<SocketMessage>();
  private readonly listener = { postMessage: (message: SocketMessage) => this.events$.next(message) };
  private readonly hub: SocketHub;

  constructor(settings: SocketSettings, authorize: ChannelAuthorizationHandler) {
    this.hub = new SocketHub(new Pusher(settings.key, socketOptions(settings, authorize)));
  }

  subscribe(name: string, server: string | undefined): void {
    this.hub.subscribe(this.listener, name, server);
  }

  listen(name: string, event: string): void {
    this.hub.listen(this.listener, name, event);
  }
}
