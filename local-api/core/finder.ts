import type { Row, Rows, Table } from './store';

/**
 * Finds rows by what lies deeper than their own keys, which the store's `by` knows. All are looked at once, for as long as none of them
 * changes.
 */
export function finder<R extends Row>(table: Table<R>, valueOf: (row: R) => string | null | undefined) {
  const known = new WeakMap<readonly R[], Map<string, R[]>>();
  return (value: string | null | undefined, store: Rows): readonly R[] => {
    const rows = store.all(table);
    let found = known.get(rows);
    if (!found) {
      known.set(rows, (found = new Map()));
      for (const row of rows) {
        const held = valueOf(row);
        if (held) found.set(held, [...(found.get(held) ?? []), row]);
      }
    }
    return (value && found.get(value)) || [];
  };
}
