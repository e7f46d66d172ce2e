import { MobilePlatform } from '@app/core/mobile/mobile-bridge';
import type { Call } from '../../core/call';
import { routes, table } from '../../core/feature';
import { choice, text } from '../../core/fields';
import type { Row, Table } from '../../core/store';
import { pushTable } from '../../core/tables';

interface Device extends Row {
  uuid: string;
  /** Who has signed in there last. */
  userId: number;
}

const devices = table<Device>('device');

/** In the place of what was known of the phone. */
function keep({ store, me }: Call, where: Table<Device>, sent: { uuid: string }): void {
  for (const { id } of store.by(where, 'uuid', sent.uuid)) store.remove(where, id);
  store.add(where, { userId: me.id, ...sent });
}

export const deviceRoutes = routes((api) => {
  const short = text(100);

  api.post('/devices', (call) => {
    const device = { platform: choice(Object.values(MobilePlatform)), uuid: short, manufacturer: short, model: short };
    keep(call, devices, call.body({ ...device, version: short, app_version: short, front_version: short }));
  });

  api.post('/devices/push', (call) => {
    keep(call, pushTable, call.body({ token: text(1000), uuid: short, project: choice(['ks_hybrid_app']) }));
  });
});
