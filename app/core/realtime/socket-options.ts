import type { ChannelAuthorizationHandler, Options } from 'pusher-js';
import type { SocketSettings } from '../config/api-config';

/** How pages and workers connect to the realtime service. */
export function socketOptions({ url, port }: SocketSettings, authorize: ChannelAuthorizationHandler): Options {
  return {
    cluster: 'mt1',
    wsHost: url,
    wsPort: port,
    wssPort: port,
    forceTLS: location.protocol === 'https:',
    enabledTransports: ['ws', 'wss'],
    channelAuthorization: { customHandler: authorize },
  };
}
