import type { User } from '../user/user';

/** What a tab and a shared worker tell each other through their port. */
export interface WorkerMessage {
  type?: WorkerMessageType | CounterWorkerMessageType | TokenWorkerMessageType | SocketWorkerMessageType;
  message?: unknown;
  /** Whose figures they are, for staff who look at one of several. */
  organization?: string;
  /** With an error: the API host's answer, or 0 when none came. */
  status?: number;
}

export enum WorkerMessageType {
  /** The tab introduces itself with a `WorkerConfig`; the worker answers without one. */
  Created = 'CREATED',
  Error = 'ERROR',
  Disconnect = 'DISCONNECT',
}

export enum CounterWorkerMessageType {
  /** For whom the tab shows figures: a `ViewerMessage`. */
  Viewer = 'VIEWER',
}

export enum TokenWorkerMessageType {
  RefreshToken = 'REFRESH_TOKEN',
  TokenAvailable = 'TOKEN_AVAILABLE',
}

export enum SocketWorkerMessageType {
  InitPusher = 'INIT_PUSHER',
  SubscribeChannel = 'SUBSCRIBE_CHANNEL',
  ListenChannel = 'LISTEN_CHANNEL',
}

/** What a worker needs for requests of its own. */
export interface WorkerConfig {
  version: string;
  externalApiUrl: string;
  token: string | null;
  /** The grant that renews the token. */
  body: object;
}

export interface ViewerMessage {
  user: User;
  /** The one that staff have chosen in the back office. */
  organization?: string;
}

export interface RefreshTokenMessage {
  /** The one that was refused. */
  token: string | null;
}

export interface SubscribeChannelMessage {
  channelName: string;
  /** The server's channel behind the name from now on; nothing leaves it. */
  subscribeChannelName?: string;
  token: string | null;
}

export interface ListenChannelMessage {
  channelName: string;
  event: string;
}
