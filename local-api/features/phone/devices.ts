/*
 * Stores which phone a user has signed in on and where to push to it. Both routes replace the
 * earlier rows of the same `uuid`, so each table keeps one row for a phone.
 */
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

/** Of each phone the last word counts. */
function forget({ store }: Call, where: Table<Row & { uuid: string }>, { uuid }: { uuid: string }): void {
  for (const { id } of store.by(where, 'uuid', uuid)) store.remove(where, id);
}

export const deviceRoutes = routes((api) => {
  const short = text(100);

  api.post('/devices', (call) => {
    const device = { platform: choice(Object.values(MobilePlatform)), uuid: short, manufacturer: short, model: short };
    const sent = call.body({ ...device, version: short, app_version: short, front_version: short });
    // The old rows must go first: after the `add`, the new one would be removed as well.
    forget(call, devices, sent);
    call.store.add(devices, { ...sent, userId: call.me.id });
  });

  api.post('/devices/push', (call) => {
    const sent = call.body({ token: text(1000), uuid: short, project: choice(['ks_hybrid_app']) });
    forget(call, pushTable, sent);
    // The push token hangs on the session, not on the user as the device does.
    call.store.add(pushTable, { ...sent, session_id: call.session!.id });
  });
});
