import { WebSocket } from 'ws';
import type { Claims } from '../core/session';
import type { Data, Socket } from '../core/data';
import { userChannel } from '../core/realtime';
import type { TestClient } from './test-api';

interface Heard {
  event: string;
  channel?: string;
  data: string;
}

/** A realtime connection, with all that has arrived on it. */
export async function listen({ port, host }: TestClient) {
  const socket = new WebSocket(`ws://127.0.0.1:${port}/app/local?protocol=7`, { headers: { host } });
  onTestFinished(() => socket.close());
  const arrived: Heard[] = [];
  socket.on('message', (message) => arrived.push(JSON.parse(String(message))));
  await vi.waitFor(() => expect(arrived).toHaveLength(1));
  const subscribe = (channel: string, auth?: string) => socket.send(JSON.stringify({ event: 'pusher:subscribe', data: { channel, auth } }));
  return { arrived, socket, subscribe, socketId: JSON.parse(arrived[0]!.data).socket_id as string };
}

/** All that arrives at the open page of a user since, and the connection on which it does. */
export async function follow(user: TestClient, channel_name: string) {
  const { arrived, subscribe, socket, socketId } = await listen(user);
  const { body } = await user.post('/broadcasting/auth', { socket_id: socketId, channel_name });
  subscribe(channel_name, body.auth);
  await vi.waitFor(() => expect(arrived.at(-1)!.event).toBe('pusher_internal:subscription_succeeded'));
  arrived.length = 0;
  return { arrived, socket };
}

/** What an open page of this user is told from now on, at once: there is no connection between. */
export function hear({ sockets }: Data, { token }: TestClient) {
  const heard: { event: string; data: unknown }[] = [];
  const send = (text: string) => {
    const { event, data } = JSON.parse(text);
    heard.push({ event, data: JSON.parse(data) });
  };
  const { sub, session }: Claims = JSON.parse(Buffer.from(token!.split('.')[1]!, 'base64url').toString());
  const connection = { send, close: () => undefined } as unknown as Socket['connection'];
  sockets.add({ id: '1', connection, channels: new Map([[userChannel(Number(sub)), session!]]) });
  return heard;
}
