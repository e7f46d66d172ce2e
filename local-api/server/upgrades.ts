import type { Server } from 'node:http';
import type { Api } from '../core/api';
import { readHost } from '../core/host';

const REFUSAL = 'HTTP/1.1 400 Bad Request\r\nconnection: close\r\ncontent-type: text/plain\r\n\r\nOnly HTTP/1.1 is spoken here.\n';

/** Realtime connections belong to the API, and those of `isLive` pages to Vite. Whoever asks for anything else is not left waiting. */
export function takeUpgrades(server: Server, loaded: Promise<readonly [() => Api, ...unknown[]]>, isLive: boolean): void {
  let isReady = false;
  void loaded.then(() => (isReady = true));
  server.on('upgrade', async (request, stream, head) => {
    // The HTTP server has let go of it: without a listener, whoever hangs up ends the process.
    stream.on('error', () => stream.destroy());
    if (isLive && /^vite-/.test(request.headers['sec-websocket-protocol'] ?? '')) {
      // Vite isn't there yet. Open pages ask again, and reload once they are answered.
      if (!isReady) stream.destroy();
      return;
    }
    if (readHost(request.headers.host).side !== 'api') return stream.end(REFUSAL, () => stream.destroy());
    const [api] = await loaded;
    return api().connect(request, stream, head);
  });
}
