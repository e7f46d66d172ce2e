import type { SocketSettings } from '@app/core/config/api-config';
import type Pusher from 'pusher-js';
import type { Options } from 'pusher-js';

/** Connects to the realtime service, whose client is loaded only now. */
export async function connectRealtime({ key, url, port }: SocketSettings, options: Partial<Options> = {}): Promise<Pusher> {
  const { default: Client } = await import('pusher-js/dist/web/pusher.js');
  return new Client(key, {
    cluster: 'mt1',
    wsHost: url,
    wsPort: port,
    wssPort: port,
    forceTLS: location.protocol === 'https:',
    enabledTransports: ['ws', 'wss'],
    ...options,
  });
}
