import { SocketEvent } from '@app/core/realtime/socket-event';
import { Call } from './call';
import type { Data } from './data';
import { type Counter, counters } from './feature';
import { send, userChannel } from './realtime';
import type { Registry } from './registry';
import type { Changes } from './store';
import { userTable } from './user';

/** To be called before changes land. What it gives is called afterwards, and has clients read those figures again that are others now. */
export function watchFigures(registry: Registry, data: Data, changes: Changes): () => void {
  const touched = registry.of(counters).filter(({ tables }) => tables.some(({ type }) => changes.has(type)));
  const counts = touched.flatMap(({ count }) => Object.entries(count));
  if (!counts.length) return () => undefined;

  const channels = new Set([...data.sockets].flatMap((socket) => [...socket.channels]));
  const listeners = registry
    .storeOf(data)
    .all(userTable)
    .filter(({ id }) => channels.has(userChannel(id)));
  const figures = listeners.map(({ id }) => counts.map(([key, count]) => ({ key, count, before: countFor(registry, data, id, count) })));
  return () =>
    listeners.forEach(({ id }, index) => {
      // Whoever has just been deleted has none.
      if (!registry.storeOf(data).find(userTable, id)) return;
      const changed = figures[index]!.filter(({ count, before }) => countFor(registry, data, id, count) !== before);
      if (changed.length) send(data, userChannel(id), SocketEvent.UpdateUserCounters, { selected: changed.map(({ key }) => key) });
    });
}

/** Nothing where it fails, which "/counters" tells: no change may fail for it. */
function countFor(registry: Registry, data: Data, userId: number, count: Counter): number | undefined {
  const asked = { method: 'GET', path: '/counters', host: '', params: {}, query: {}, body: undefined, headers: {} };
  try {
    return count(new Call(registry, data, asked, registry.storeOf(data).find(userTable, userId)));
  } catch {
    return undefined;
  }
}
