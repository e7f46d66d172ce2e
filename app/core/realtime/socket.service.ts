import { ErrorHandler, Injectable, NgZone, inject } from '@angular/core';
import { EMPTY, type Observable, Subject, distinctUntilChanged, filter, map, merge, shareReplay } from 'rxjs';
import type { SocketSettings } from '../config/api-config';
import { AppConfigService } from '../config/app-config.service';
import type { User } from '../user/user';
import { UserService } from '../user/user.service';
import { SocketWorkerService } from '../workers/socket-worker.service';
import { SocketChannelAccess } from './socket-channel-access';
import type { SocketConnection, SocketMessage } from './socket-connection';
import { type EventName, SocketEvent } from './socket-event';
import { SocketApi } from './socket.api';

type ChannelName = 'general' | 'uaid' | 'user' | 'administrator' | 'moderators';

interface Channel {
  /** The server's name of the channel. */
  server?: string;
  events: Set<EventName>;
  streams: Map<EventName, Observable<unknown>>;
}

/** Events that the API host pushes. The connection opens for the first who listens, and all tabs share it where they can. */
@Injectable({ providedIn: 'root' })
export class SocketService {
  private readonly appConfigService = inject(AppConfigService);
  private readonly errorHandler = inject(ErrorHandler);
  private readonly socketApi = inject(SocketApi);
  private readonly socketWorkerService = inject(SocketWorkerService);
  private readonly userService = inject(UserService);
  private readonly zone = inject(NgZone);

  private readonly messages$ = new Subject<SocketMessage>();
  private readonly channels = new Map<ChannelName, Channel>();
  private connection?: SocketConnection;
  private connected?: Promise<void>;

  connect(): Promise<void> {
    this.connected ??= this.zone.runOutsideAngular(() => this.open()).catch((error) => this.errorHandler.handleError(error));
    return this.connected;
  }

  /** Events that every browser gets. */
  general<Data>(event: EventName): Observable<Data> {
    return this.listen('general', event);
  }

  /** Events for the signed-in user alone. */
  personal<Data>(event: EventName): Observable<Data> {
    return this.listen('user', event);
  }

  /** Several events of the signed-in user, each told once, and the return of a lost connection. */
  news(events: readonly EventName[]): Observable<unknown> {
    return merge(...[...events, SocketEvent.Rejoined].map((event) => this.hear('user', event)));
  }

  /** Events for staff who moderate; for others it ends at once. */
  moderator<Data>(event: EventName): Observable<Data> {
    return SocketChannelAccess.isModerator(this.userService.user().role) ? this.listen('moderators', event) : EMPTY;
  }

  /** Events for staff who run the system; for others it ends at once. */
  administrator<Data>(event: EventName): Observable<Data> {
    return SocketChannelAccess.isAdministration(this.userService.user().role) ? this.listen('administrator', event) : EMPTY;
  }

  connectUserChannel(): void {
    this.follow('user', ({ id }) => (id ? `private-user.${id}` : undefined));
  }

  connectAdministrationChannel(): void {
    this.follow('administrator', ({ role }) => (SocketChannelAccess.isAdministration(role) ? 'private-administrator' : undefined));
  }

  connectModeratorChannel(): void {
    this.follow('moderators', ({ role }) => (SocketChannelAccess.isModerator(role) ? 'private-moderators' : undefined));
  }

  /** Whoever joins others hears the last event again. */
  private listen<Data>(name: ChannelName, event: EventName): Observable<Data> {
    const { streams } = this.channel(name);
    const stream = streams.get(event) ?? this.hear(name, event).pipe(shareReplay({ bufferSize: 1, refCount: true }));
    streams.set(event, stream);
    return stream as Observable<Data>;
  }

  private hear(name: ChannelName, event: EventName): Observable<unknown> {
    const channel = this.channel(name);
    channel.events.add(event);
    this.connection?.listen(name, event);
    void this.connect();
    return this.messages$.pipe(
      filter((message) => message.channel === channel.server && message.event === event),
      map(({ message }) => message),
    );
  }

  /** A private channel belongs to the user who is signed in: another user, another channel. */
  private follow(name: ChannelName, serverName: (user: User) => string | undefined): void {
    if (this.channels.get(name)?.server) return;
    this.userService.user$.pipe(map(serverName), distinctUntilChanged()).subscribe((server) => this.join(name, server));
  }

  private join(name: ChannelName, server: string | undefined): void {
    const channel = this.channel(name);
    // What the former user has heard last is not for the next one.
    if (channel.server) channel.streams.clear();
    channel.server = server;
    this.connection?.subscribe(name, server);
    void this.connect();
  }

  private channel(name: ChannelName): Channel {
    const channel = this.channels.get(name) ?? { events: new Set(), streams: new Map() };
    this.channels.set(name, channel);
    return channel;
  }

  private async open(): Promise<void> {
    const settings = this.appConfigService.socket?.settings;
    if (!settings) return;
    this.channel('general').server = 'general';
    this.channel('uaid').server = `uaid.${window.deviceUUID}`;

    const isShared = await this.socketWorkerService.init();
    this.connection = isShared ? this.socketWorkerService : await this.connectPage(settings);
    this.connection.events$.subscribe((message) => this.zone.run(() => this.messages$.next(message)));
    if (!isShared) return this.introduce();
    this.socketWorkerService.isConnected$.pipe(filter(Boolean)).subscribe(() => {
      this.socketWorkerService.open(settings);
      this.introduce();
    });
  }

  private async connectPage(settings: SocketSettings): Promise<SocketConnection> {
    const { PageConnection } = await import('./page-connection');
    return new PageConnection(settings, ({ socketId, channelName }, callback) =>
      this.socketApi.authorize(socketId, channelName).subscribe({
        next: (answer) => callback(null, answer),
        error: (error) => callback(error, null),
      }),
    );
  }

  /** Tells the connection all that was asked for before it was there, or before the page was left for a while. */
  private introduce(): void {
    this.channels.forEach(({ server, events }, name) => {
      this.connection?.subscribe(name, server);
      events.forEach((event) => this.connection?.listen(name, event));
    });
  }
}
