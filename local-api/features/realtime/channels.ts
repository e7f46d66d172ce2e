/*
 * Tells clients where the socket is and signs their requests to join a channel. `mayListen`
 * decides first, for the caller's session; the signature then covers the socket, the channel and
 * that session.
 */
import { forbidden } from '../../core/errors';
import { routes } from '../../core/feature';
import { text } from '../../core/fields';
import { SOCKET_KEY, mayListen, signChannel } from '../../core/realtime';
import { claimsOf } from '../accounts/sessions';
import { configuration } from '../configuration/configuration.part';

export const socketConfiguration = configuration(({ origin }) => {
  // URL leaves the port empty where it is the default of the scheme, as 80 is for http.
  const { hostname, port } = new URL(origin);
  return { socket: { settings: { key: SOCKET_KEY, url: hostname, port: Number(port || 80) } } };
});

export const channelRoutes = routes((api) => {
  api.post('/broadcasting/auth', { evenLocked: true }, (call) => {
    const { socket_id, channel_name } = call.body({ socket_id: text(100), channel_name: text(200) });
    const { session } = claimsOf(call)!;
    if (!mayListen(call, session, channel_name)) throw forbidden(`This channel is not yours: ${channel_name}`);
    return { auth: signChannel(call.data, socket_id, channel_name, session!) };
  });
});
