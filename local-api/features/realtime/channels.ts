import { UserRole } from '@app/core/user/user-role';
import { forbidden } from '../../core/errors';
import { routes } from '../../core/feature';
import { text } from '../../core/fields';
import { SOCKET_KEY, signChannel, userChannel } from '../../core/realtime';
import type { User } from '../../core/user';
import { configuration } from '../configuration/configuration.part';

const STAFF_CHANNELS = new Map<string, readonly UserRole[]>([
  ['private-administrator', [UserRole.Super, UserRole.Devops, UserRole.Developer, UserRole.Support]],
  ['private-moderators', [UserRole.Super, UserRole.Support, UserRole.Sale]],
]);

const mayListen = ({ id, role }: User, channel: string): boolean =>
  channel === userChannel(id) || !!STAFF_CHANNELS.get(channel)?.some((each) => each === role);

export const socketConfiguration = configuration(({ origin }) => {
  const { hostname, port } = new URL(origin);
  return { socket: { settings: { key: SOCKET_KEY, url: hostname, port: Number(port || 80) } } };
});

export const channelRoutes = routes((api) => {
  api.post('/broadcasting/auth', { evenLocked: true }, (call) => {
    const { socket_id, channel_name } = call.body({ socket_id: text(100), channel_name: text(200) });
    if (!mayListen(call.me, channel_name)) throw forbidden(`This channel is not yours: ${channel_name}`);
    return { auth: signChannel(call.data, socket_id, channel_name) };
  });
});
