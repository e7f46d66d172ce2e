import { createServer } from 'node:http';
import { type AddressInfo, connect } from 'node:net';
import { createApi } from '../core/api';
import { DataFolder } from '../core/data';
import { takeUpgrades } from './upgrades';

const WEBSOCKET = 'websocket\r\nsec-websocket-version: 13\r\nsec-websocket-key: dGhlIHNhbXBsZSBub25jZQ==';

it.each([
  ['a connection that no page has asked for', 'app', WEBSOCKET, 400],
  ['another protocol', 'www', 'h2c', 400],
  ['a realtime connection at a wrong address', 'api', WEBSOCKET, 101],
])('answers %s, and goes on when it is cut or sends nonsense', async (_what, side, protocol, status) => {
  const api = await createApi([], new DataFolder());
  const server = createServer().listen(0);
  onTestFinished(() => void server.close());
  takeUpgrades(server, Promise.resolve([() => api]), false);
  const { port } = server.address() as AddressInfo;
  const ask = async () => {
    const socket = connect(port, '127.0.0.1').on('error', () => undefined);
    socket.write(`GET /elsewhere HTTP/1.1\r\nhost: ${side}.keystead.localhost\r\nconnection: upgrade\r\nupgrade: ${protocol}\r\n\r\n`);
    const answer = await new Promise((resolve) => socket.once('data', resolve));
    expect(String(answer)).toMatch(`HTTP/1.1 ${status} `);
    return socket;
  };

  // Whatever ends the process here fails the test.
  (await ask()).resetAndDestroy();
  const talker = await ask();
  const isClosed = new Promise((resolve) => talker.on('close', resolve));
  talker.write(Buffer.alloc(8, 0xff));
  await isClosed;
});

it('lets pages ask again that look for Vite before it is there', async () => {
  const server = createServer().listen(0);
  onTestFinished(() => void server.close());
  takeUpgrades(server, new Promise(() => undefined), true);
  const socket = connect((server.address() as AddressInfo).port, '127.0.0.1').on('error', () => undefined);
  socket.write(
    'GET / HTTP/1.1\r\nhost: app.keystead.localhost\r\nconnection: upgrade\r\nupgrade: websocket\r\nsec-websocket-protocol: vite-ping\r\n\r\n',
  );
  await new Promise((resolve) => socket.on('close', resolve));
});
