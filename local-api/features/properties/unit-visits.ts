/*
 * Remembers which units a user has opened and lists them, the latest first. There is one row for
 * each user and unit: rememberVisit moves its time forward instead of adding another, so the list
 * names no unit twice.
 */
import type { Call } from '../../core/call';
import { goesWith, routes, table } from '../../core/feature';
import type { Row } from '../../core/store';
import { isOccupied, properties, propertyFiles, units } from './properties';

/** The unit whose page somebody has opened, and when that was last. */
export const visits = table<Row & { user_id: number; unit_id: number; visited_at: string }>('unit_visit');
export const visitsOfUnit = goesWith(units, visits, 'unit_id');

export function rememberVisit({ me, now, store }: Call, unit_id: number): void {
  const known = store.by(visits, 'user_id', me.id).find((visit) => visit.unit_id === unit_id);
  if (known) store.change(visits, known.id, { visited_at: now });
  else store.add(visits, { user_id: me.id, unit_id, visited_at: now });
}

/** Those that somebody has looked at last. */
export const visitRoutes = routes((api) =>
  api.get('/units/recently_viewed', { section: 'properties' }, (call) => {
    // Copied because sort works in place. At equal times the higher id comes first. Units that the
    // caller may not see drop out before the page is cut, so they leave no gaps.
    const seen = [...call.store.by(visits, 'user_id', call.me.id)]
      .sort((one, other) => other.visited_at.localeCompare(one.visited_at) || other.id - one.id)
      .flatMap(({ unit_id }) => call.seen(units, unit_id) ?? []);
    return call.page(seen).list.map((unit) => {
      // Relies on every unit having its property in the store.
      const property = call.store.find(properties, unit.property_id)!;
      const avatar = propertyFiles.one('avatar').made(property, call);
      return {
        id: unit.id,
        name: unit.name,
        is_rented: isOccupied(unit, call),
        property: { ...call.record(properties, property), avatar },
      };
    });
  }),
);
