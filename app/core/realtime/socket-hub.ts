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

/** Events that make pages read the user, with rights and features, the counters, and what else they keep up to date by events. */
const NEWS = [SocketEvent.UpdateMassAuthData, SocketEvent.UpdateUserCounters, SocketEvent.UpdateModeratorsCounters, SocketEvent.Rejoined];

/** After a channel could not be joined, in milliseconds. Each further failure doubles it. */
const PAUSE = 2_000;
const LONGEST_PAUSE = 300_000;

/** One connection for several pages. A channel stays subscribed as long as one of them wants it. */
export class SocketHub {
  private readonly wishes = new Map<SocketListener, Map<string, Wish>>();
  /** Joined before, or too late: whoever joins them next has missed something. */
  private readonly missed = new Set<string>();
  private readonly pauses = new Map<string, number>();

  constructor(
    private readonly client: Pusher,
    /** Takes events that are not for the pages. */
    private readonly divert: (event: string, data: unknown) => boolean = () => false,
  ) {
    client.connection.bind('state_change', ({ current }: { current: string }) => {
      if (current !== 'connected') this.wanted.forEach((server) => this.missed.add(server));
    });
  }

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

  /** The server's channels that somebody follows. */
  private get wanted(): Set<string> {
    return new Set([...this.wishes.values()].flatMap((wishes) => [...wishes.values()].flatMap(({ server }) => server ?? [])));
  }

  private release(server: string | undefined): void {
    if (!server || this.wanted.has(server)) return;
    this.client.unsubscribe(server);
    this.missed.delete(server);
    this.pauses.delete(server);
  }

  /** Whatever a user was told meanwhile is read again. */
  private join(channel: string): void {
    const hasMissed = this.missed.has(channel);
    this.missed.add(channel);
    this.pauses.delete(channel);
    if (hasMissed && channel.startsWith('private-')) NEWS.forEach((event) => this.receive(channel, event, {}));
  }

  /** The client itself asks once for each connection. */
  private joinLater(channel: string): void {
    const pause = this.pauses.get(channel) ?? PAUSE;
    this.pauses.set(channel, Math.min(2 * pause, LONGEST_PAUSE));
    this.missed.add(channel);
    setTimeout(() => this.wanted.has(channel) && this.client.subscribe(channel), pause);
  }

  private receive(channel: string, event: string, message: unknown): void {
    if (event === 'pusher:subscription_succeeded') return this.join(channel);
    if (event === 'pusher:subscription_error') return this.joinLater(channel);
    const listeners = [...this.wishes].filter(([, wishes]) =>
      [...wishes.values()].some(({ server, events }) => server === channel && events.has(event)),
    );
    if (!listeners.length || this.divert(event, message)) return;
    for (const [listener] of listeners) listener.postMessage({ channel, event, message });
  }
}
