import type Pusher from 'pusher-js';
import type { SocketMessage } from './socket-connection';
import { SocketEvent } from './socket-event';

/** Whoever wants events: a tab of the shared worker, or the page that is connected by itself. */
export interface SocketListener {
  postMessage(message: SocketMessage): void;
}

interface Wish {
  /** The server's channel behind the page's own name for it. */
  server?: string;
  events: Set<string>;
}

/** They make pages read the user, with rights and features, the counters, and what else they keep up to date by events. */
const NEWS = [SocketEvent.UpdateMassAuthData, SocketEvent.UpdateUserCounters, SocketEvent.Rejoined];

/** One connection for several pages. A channel stays subscribed as long as one of them wants it. */
export class SocketHub {
  private readonly wishes = new Map<SocketListener, Map<string, Wish>>();
  private readonly joined = new Set<string>();

  constructor(
    private readonly client: Pusher,
    /** Takes events that are not for the pages. */
    private readonly divert: (event: string, data: unknown) => boolean = () => false,
  ) {}

  /** The name may stand for another channel later on, or for none. What is listened to stays the same. */
  subscribe(listener: SocketListener, name: string, server: string | undefined): void {
    const wish = this.wish(listener, name);
    const former = wish.server;
    wish.server = server;
    if (server) {
      this.client
        .subscribe(server)
        .unbind_global()
        .bind_global((event: string, data: unknown) => this.receive(server, event, data));
    }
    this.release(former);
  }

  listen(listener: SocketListener, name: string, event: string): void {
    this.wish(listener, name).events.add(event);
  }

  leave(listener: SocketListener): void {
    const wishes = this.wishes.get(listener);
    this.wishes.delete(listener);
    wishes?.forEach(({ server }) => this.release(server));
  }

  private wish(listener: SocketListener, name: string): Wish {
    const wishes = this.wishes.get(listener) ?? new Map<string, Wish>();
    const wish = wishes.get(name) ?? { events: new Set() };
    this.wishes.set(listener, wishes.set(name, wish));
    return wish;
  }

  private release(server: string | undefined): void {
    const isWanted = [...this.wishes.values()].some((wishes) => [...wishes.values()].some((wish) => wish.server === server));
    if (!server || isWanted) return;
    this.client.unsubscribe(server);
    this.joined.delete(server);
  }

  /** Whatever a user was told while the connection was lost is read again. */
  private join(channel: string): void {
    const isBack = this.joined.has(channel);
    this.joined.add(channel);
    if (isBack && channel.startsWith('private-user.')) NEWS.forEach((event) => this.receive(channel, event, {}));
  }

  private receive(channel: string, event: string, message: unknown): void {
    if (event === 'pusher:subscription_succeeded') return this.join(channel);
    const listeners = [...this.wishes].filter(([, wishes]) =>
      [...wishes.values()].some(({ server, events }) => server === channel && events.has(event)),
    );
    if (!listeners.length || this.divert(event, message)) return;
    for (const [listener] of listeners) listener.postMessage({ channel, event, message });
  }
}
