import { Injectable } from '@angular/core';
import { Subject } from 'rxjs';
import type { SocketSettings } from '../config/api-config';
import type { SocketConnection, SocketMessage } from '../realtime/socket-connection';
import { SharedWorkerClient } from './shared-worker-client';
import { type ListenChannelMessage, SocketWorkerMessageType, type SubscribeChannelMessage, type WorkerMessage } from './worker-message';

/** Shares one realtime connection with the other tabs. */
@Injectable({ providedIn: 'root' })
export class SocketWorkerService extends SharedWorkerClient implements SocketConnection {
  readonly events$ = new Subject<SocketMessage>();

  /** Opens the connection, unless another tab has done so. */
  open(settings: SocketSettings): void {
    this.post(SocketWorkerMessageType.InitPusher, settings);
  }

  subscribe(channelName: string, subscribeChannelName: string | undefined): void {
    const message: SubscribeChannelMessage = { channelName, subscribeChannelName, token: this.authenticationTokenService.accessToken };
    this.post(SocketWorkerMessageType.SubscribeChannel, message);
  }

  listen(channelName: string, event: string): void {
    const message: ListenChannelMessage = { channelName, event };
    this.post(SocketWorkerMessageType.ListenChannel, message);
  }

  protected override createWorker(version: string): SharedWorker {
    return new SharedWorker(new URL('../../../workers/socket.script.ts', import.meta.url), {
      type: 'module',
      name: `socket-worker-${version}`,
    });
  }

  protected override handleMessage(data: WorkerMessage): void {
    this.events$.next(data as SocketMessage);
  }
}
