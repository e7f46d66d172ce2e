import { createHmac, randomInt } from 'node:crypto';
import type { IncomingMessage } from 'node:http';
import type { Duplex } from 'node:stream';
import { type WebSocket, WebSocketServer } from 'ws';
import type { Data, Socket } from './data';

/** Names the application towards the realtime service, as the configuration tells it to the client. */
export const SOCKET_KEY = 'local';

/** What this user alone hears, in all tabs. */
export const userChannel = (id: number | ''): string => `private-user.${id}`;

/** The users who have a page open. */
export function listeners({ sockets }: Data): Set<number> {
  const channels = [...sockets].flatMap((socket) => [...socket.channels]);
  return new Set(channels.filter((channel) => channel.startsWith(userChannel(''))).map((channel) => Number(channel.split('.')[1])));
}

/** What a browser shows to be let into a private channel. */
export const signChannel = ({ secret }: Data, socketId: string, channel: string): string =>
  `${SOCKET_KEY}:${createHmac('sha256', secret).update(`${socketId}:${channel}`).digest('hex')}`;

/** To every browser that has subscribed to the channel. */
export function send({ sockets }: Data, channel: string, event: string, data: unknown): void {
  sockets.forEach((socket) => {
    if (socket.channels.has(channel)) tell(socket, event, data, channel);
  });
}

const server = new WebSocketServer({ noServer: true });

/** Speaks the Pusher protocol, version 7. */
export function connect(data: Data, request: IncomingMessage, stream: Duplex, head: Buffer): void {
  server.handleUpgrade(request, stream, head, (connection) => {
    if (!request.url?.startsWith(`/app/${SOCKET_KEY}`)) return connection.close(4001, 'Application does not exist');
    const socket: Socket = { id: `${randomInt(1e9)}.${randomInt(1e9)}`, connection, channels: new Set() };
    data.sockets.add(socket);
    connection.on('message', (message) => receive(data, socket, String(message)));
    connection.on('close', () => data.sockets.delete(socket));
    connection.on('error', () => connection.terminate());
    tell(socket, 'pusher:connection_established', { socket_id: socket.id, activity_timeout: 120 });
  });
}

function receive(data: Data, socket: Socket, text: string): void {
  const { event, channel, auth } = read(text);
  if (event === 'pusher:ping') tell(socket, 'pusher:pong', {});
  if (event === 'pusher:unsubscribe') socket.channels.delete(channel);
  if (event !== 'pusher:subscribe') return;
  if (channel.startsWith('private-') && auth !== signChannel(data, socket.id, channel)) {
    return tell(socket, 'pusher:error', { code: null, message: `The signature for ${channel} is wrong.` });
  }
  socket.channels.add(channel);
  tell(socket, 'pusher_internal:subscription_succeeded', {}, channel);
}

/** Anything may arrive here. What is no message of the protocol says nothing. */
function read(text: string): { event?: unknown; channel: string; auth?: unknown } {
  try {
    const { event, data } = JSON.parse(text);
    return { event, channel: String(data?.channel ?? ''), auth: data?.auth };
  } catch {
    return { channel: '' };
  }
}

/** The protocol wants the data as a text inside the text. */
const tell = ({ connection }: { connection: WebSocket }, event: string, data: unknown, channel?: string): void =>
  connection.send(JSON.stringify({ event, channel, data: JSON.stringify(data) }));
