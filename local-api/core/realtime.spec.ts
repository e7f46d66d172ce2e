/*
 * Sends malformed messages through a real socket and checks that the connection still answers
 * afterwards.
 */
import { WebSocket } from 'ws';
import { testApi } from '../testing/test-api';

const subscription = (data: unknown) => JSON.stringify({ event: 'pusher:subscribe', data });

// A subscription without data counts as one to a channel with an empty name, which is not private
// and so needs no signature.
it.each([
  ['{', []],
  ['null', []],
  [subscription(null), ['pusher_internal:subscription_succeeded']],
  [subscription({ channel: 'private-user.1', auth: { toString: 1 } }), ['pusher:error']],
])('survives a browser that sends %s', async (message, answers) => {
  const { port, host } = (await testApi())();
  const socket = new WebSocket(`ws://127.0.0.1:${port}/app/local`, { headers: { host } });
  onTestFinished(() => socket.close());
  const arrived: string[] = [];
  socket.on('message', (text) => arrived.push(JSON.parse(String(text)).event));
  await vi.waitFor(() => expect(arrived).toEqual(['pusher:connection_established']));

  socket.send(message);
  // Answered last, so the pong also shows that nothing else came before it.
  socket.send('{"event":"pusher:ping"}');
  await vi.waitFor(() => expect(arrived.slice(1)).toEqual([...answers, 'pusher:pong']));
});
