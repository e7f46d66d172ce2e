import { AppChannel } from '@app/core/broadcast/broadcast-channels';
import type { SocketSettings } from '@app/core/config/api-config';
import { SocketEvent } from '@app/core/realtime/socket-event';
import { SocketHub } from '@app/core/realtime/socket-hub';
import { socketOptions } from '@app/core/realtime/socket-options';
import {
  type ListenChannelMessage,
  SocketWorkerMessageType,
  type SubscribeChannelMessage,
  type WorkerMessage,
  WorkerMessageType,
} from '@app/core/workers/worker-message';
import type Pusher from 'pusher-js';
import type { ChannelAuthorizationHandler, Options } from 'pusher-js';
import { type Tab, TabWorker } from './tab-worker';

/** Holds the one realtime connection of the browser. */
export class SocketWorker extends TabWorker {
  private hub?: SocketHub;

  constructor(private readonly createClient: (key: string, options: Options) => Pusher) {
    super();
  }

  protected override receive(tab: Tab, data: WorkerMessage): void {
    switch (data.type) {
      case SocketWorkerMessageType.InitPusher: {
        const settings = data.message as SocketSettings;
        this.hub ??= new SocketHub(this.createClient(settings.key, socketOptions(settings, this.authorize)), this.divert);
        break;
      }
      case SocketWorkerMessageType.SubscribeChannel: {
        const { channelName, subscribeChannelName, token } = data.message as SubscribeChannelMessage;
        // The news of another user's token may be slower than this message.
        this.http.config.token = token;
        this.hub?.subscribe(tab, channelName, subscribeChannelName);
        break;
      }
      case SocketWorkerMessageType.ListenChannel: {
        const { channelName, event } = data.message as ListenChannelMessage;
        this.hub?.listen(tab, channelName, event);
        break;
      }
      case WorkerMessageType.Disconnect:
        this.hub?.leave(tab);
        super.receive(tab, data);
        break;
      default:
        super.receive(tab, data);
    }
  }

  /** These are answered by one request for all tabs, of another worker. */
  private readonly divert = (event: string, message: unknown): boolean => {
    switch (event) {
      case SocketEvent.UpdateUserCounters:
      case SocketEvent.UpdateModeratorsCounters:
        this.channels.postMessage(AppChannel.Counter, { message });
        return true;
      case SocketEvent.UpdateMassAuthData:
        this.channels.postMessage(AppChannel.UpdateUser, {});
        return true;
      default:
        return false;
    }
  };

  private readonly authorize: ChannelAuthorizationHandler = async ({ socketId, channelName }, callback) => {
    try {
      const body = JSON.stringify({ socket_id: socketId, channel_name: channelName });
      const response = await this.http.fetchWithRetry('/broadcasting/auth', { method: 'POST', body });
      if (!response.ok) throw new Error(`${channelName} was refused with status ${response.status}`);
      callback(null, await response.json());
    } catch (error) {
      callback(error as Error, null);
    }
  };
}
