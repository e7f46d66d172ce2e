import { WebSocket } from 'ws';
import { testApi } from '../testing/test-api';

it.each(['{', 'null', '{"event":"pusher:subscribe","data":null}'])('survives a browser that sends %s', async (message) => {
  const { port, host } = (await testApi())();
  const socket = new WebSocket(`ws://127.0.0.1:${port}/app/local`, { headers: { host } });
  onTestFinished(() => socket.close());
  const arrived: string[] = [];
  socket.on('message', (text) => arrived.push(JSON.parse(String(text)).event));
  await vi.waitFor(() => expect(arrived).toEqual(['pusher:connection_established']));

  socket.send(message);
  socket.send('{"event":"pusher:ping"}');
  await vi.waitFor(() => expect(arrived.at(-1)).toBe('pusher:pong'));
});
