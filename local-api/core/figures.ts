import { SocketEvent } from '@app/core/realtime/socket-event';
import type { Call } from './call';
import { callAs } from './call-as';
import type { Data } from './data';
import { type Counter, counters } from './feature';
import { listeners, send, userChannel } from './realtime';
import type { Registry } from './registry';
import type { Changes } from './store';
import { Work } from './work';

/** The figures that features count. What a user has read is remembered, for that is what the clients show. */
export function readFigures(call: Call, names: readonly string[]): Readonly<Record<string, number>> {
  const count: Record<string, Counter> = Object.assign({}, ...call.registry.of(counters).map((each) => each.count));
  const known = names.filter((name) => Object.hasOwn(count, name));
  const figures = Object.fromEntries(known.map((name) => [name, count[name]!(call)]));
  call.data.figures ??= new Map();
  call.data.figures.set(call.me.id, { ...call.data.figures.get(call.me.id), ...figures });
  return figures;
}

/** After changes: has clients read those figures again that are no longer what they show. */
export function tellFigures(registry: Registry, data: Data, changes: Changes): void {
  const touched = registry.of(counters).filter(({ tables }) => tables.some(({ type }) => changes.has(type)));
  if (!touched.length) return;
  const work = new Work(registry, data);
  for (const userId of listeners(data)) {
    const shown = data.figures?.get(userId) ?? {};
    const call = callAs(work, { userId, host: '' });
    const counts = touched.flatMap(({ count }) => Object.entries(count)).filter(([name]) => name in shown);
    const selected = counts.filter(([name, count]) => isOther(call, count, shown[name])).map(([name]) => name);
    if (selected.length) send(data, userChannel(userId), SocketEvent.UpdateUserCounters, { selected });
  }
}

/** Not where it fails, as for somebody who has just been deleted: no change may fail for it. */
function isOther(call: Call, count: Counter, shown?: number): boolean {
  try {
    return count(call) !== shown;
  } catch {
    return false;
  }
}
