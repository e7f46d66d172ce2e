import { createHmac, randomInt } from 'node:crypto';
import type { IncomingMessage } from 'node:http';
import type { Duplex } from 'node:stream';
import { SocketChannelAccess } from '@app/core/realtime/socket-channel-access';
import { SocketEvent } from '@app/core/realtime/socket-event';
import { type WebSocket, WebSocketServer } from 'ws';
import type { Data, Socket } from './data';
import { sessionTable } from './tables';
import { toJson } from './time';
import { userTable } from './user';
import type { Work } from './work';

/** Names the application towards the realtime service, as the configuration tells it to the client. */
export const SOCKET_KEY = 'local';

/** What this user alone hears, in all tabs. */
export const userChannel = (id: number | ''): string => `private-user.${id}`;

/** The users who have a page open. */
export function listeners({ sockets }: Data): Set<number> {
  const channels = [...sockets].flatMap((socket) => [...socket.channels.keys()]);
  return new Set(channels.filter((channel) => channel.startsWith(userChannel(''))).map((channel) => Number(channel.split('.')[1])));
}

const STAFF_CHANNELS = new Map([
  ['private-administrator', SocketChannelAccess.isAdministration],
  ['private-moderators', SocketChannelAccess.isModerator],
]);

/** Whether somebody may hear a private channel: for as long as the session lasts, and the role. */
export function mayListen({ store, time }: Work, sessionId: number | undefined, channel: string): boolean {
  const session = store.find(sessionTable, sessionId);
  const user = store.find(userTable, session?.userId);
  if (!user || session!.until < time) return false;
  return channel === userChannel(user.id) || !!STAFF_CHANNELS.get(channel)?.(user.role);
}

/** What a browser shows to be let into a private channel. */
export const signChannel = ({ secret }: Data, socketId: string, channel: string, session: number): string =>
  `${SOCKET_KEY}:${session}.${createHmac('sha256', secret).update(`${socketId}:${channel}:${session}`).digest('hex')}`;

/** Sends an event to every browser that has subscribed to the channel, or to some of them by their session. */
export function send(
  { sockets }: Data,
  channel: string,
  event: string,
  data: unknown,
  hears: (session: number | undefined) => boolean = () => true,
): void {
  sockets.forEach((socket) => {
    if (socket.channels.has(channel) && hears(socket.channels.get(channel))) tell(socket, event, data, channel);
  });
}

/** Whoever may no longer listen is cut off. The page first hears that it should ask who it belongs to. */
export function cutOff(work: Work): void {
  const { sockets } = work.data;
  for (const socket of sockets) {
    const ended = [...socket.channels].find(([channel, session]) => isPrivate(channel) && !mayListen(work, session, channel));
    if (!ended) continue;
    tell(socket, SocketEvent.UpdateMassAuthData, {}, ended[0]);
    sockets.delete(socket);
    socket.connection.close();
  }
}

/** Browsers send no more than names of channels. */
const server = new WebSocketServer({ noServer: true, maxPayload: 10_000 });

/** Speaks the Pusher protocol, version 7. */
export function connect(begin: () => Work, request: IncomingMessage, stream: Duplex, head: Buffer): void {
  const { data } = begin();
  server.handleUpgrade(request, stream, head, (connection) => {
    connection.on('error', () => connection.terminate());
    if (!request.url?.startsWith(`/app/${SOCKET_KEY}`)) return connection.close(4001, 'Application does not exist');
    const socket: Socket = { id: `${randomInt(1e9)}.${randomInt(1e9)}`, connection, channels: new Map() };
    data.sockets.add(socket);
    connection.on('message', (message) => receive(begin(), socket, String(message)));
    connection.on('close', () => data.sockets.delete(socket));
    tell(socket, 'pusher:connection_established', { socket_id: socket.id, activity_timeout: 120 });
  });
}

function receive(work: Work, socket: Socket, text: string): void {
  const { event, channel, auth } = read(text);
  if (event === 'pusher:ping') tell(socket, 'pusher:pong', {});
  if (event === 'pusher:unsubscribe') socket.channels.delete(channel);
  if (event !== 'pusher:subscribe') return;
  const session = Number(/^\w+:(\d+)\./.exec(auth)?.[1]);
  if (isPrivate(channel) && (auth !== signChannel(work.data, socket.id, channel, session) || !mayListen(work, session, channel))) {
    return tell(socket, 'pusher:error', { code: null, message: `This connection was not let into ${channel}.` });
  }
  socket.channels.set(channel, session);
  tell(socket, 'pusher_internal:subscription_succeeded', {}, channel);
}

const isPrivate = (channel: string): boolean => channel.startsWith('private-');

/** Anything may arrive here. What is no message of the protocol says nothing. */
function read(text: string): { event?: unknown; channel: string; auth: string } {
  try {
    const { event, data } = JSON.parse(text);
    return { event, channel: String(data?.channel ?? ''), auth: typeof data?.auth === 'string' ? data.auth : '' };
  } catch {
    return { channel: '', auth: '' };
  }
}

/** The protocol wants the data as a text inside the text. */
const tell = ({ connection }: { connection: WebSocket }, event: string, data: unknown, channel?: string): void =>
  connection.send(JSON.stringify({ event, channel, data: toJson(data) }));
