import type { Row } from './store';

const NONE: readonly Row[] = [];

/** What one layer holds of a table, by id. `null` stands for a removed row of the layers below. */
export class TableRows extends Map<number, Row | null> {
  /** By key, then by value: made when first asked for. */
  private readonly indices = new Map<string, Map<unknown, Set<Row>>>();
  private whole?: { under: readonly Row[]; rows: readonly Row[] };
  /** The ids of rows that have changed since. */
  private readonly later = new Set<number>();

  override set(id: number, row: Row | null): this {
    const before = this.get(id);
    for (const [key, index] of this.indices) {
      if (before) for (const value of valuesOf(before, key)) index.get(value)?.delete(before);
      if (row) enter(index, key, row);
    }
    this.later.add(id);
    return super.set(id, row);
  }

  /** The table as it is seen from this layer. Every filter asks for it, so it is kept until a row changes. */
  all(under = NONE): readonly Row[] {
    const known = this.whole?.under === under ? this.whole.rows : undefined;
    if (known && !this.later.size) return known;
    const [before, changed] = known ? [known, this.later] : [under, this];
    const isFew = changed.size * 100 < before.length;
    const rows = isFew ? this.lay(before, changed.keys()) : this.over(under, this.values());
    this.whole = { under, rows };
    this.later.clear();
    return rows;
  }

  /** Few rows over many that are in order: these are copied, and not looked at. */
  private lay(rows: readonly Row[], ids: Iterable<number>): readonly Row[] {
    const laid = rows.slice();
    for (const id of ids) {
      const row = this.get(id);
      const at = placeOf(laid, id);
      laid.splice(at, laid[at]?.id === id ? 1 : 0, ...(row ? [row] : []));
    }
    return laid;
  }

  /** The rows that hold the value under this key, or hold it in a list. None is found by `null`. */
  by(key: string, value: unknown, under = NONE): readonly Row[] {
    const index = this.indices.get(key) ?? this.newIndex(key);
    return this.over(under, index.get(value) ?? NONE);
  }

  private over(under: readonly Row[], own: Iterable<Row | null>): readonly Row[] {
    const rows = [...under.filter(({ id }) => !this.has(id)), ...own].filter((row) => row !== null);
    return rows.sort((a, b) => a.id - b.id);
  }

  private newIndex(key: string): Map<unknown, Set<Row>> {
    const index = new Map<unknown, Set<Row>>();
    for (const row of this.values()) if (row) enter(index, key, row);
    this.indices.set(key, index);
    return index;
  }
}

const valuesOf = (row: Row, key: string): unknown[] => [row[key as keyof Row] ?? []].flat();

function enter(index: Map<unknown, Set<Row>>, key: string, row: Row): void {
  for (const value of valuesOf(row, key)) {
    const rows = index.get(value) ?? new Set();
    index.set(value, rows.add(row));
  }
}

/** The place of the first row with this id or a higher one. */
function placeOf(rows: readonly Row[], id: number): number {
  let [low, high] = [0, rows.length];
  while (low < high) {
    const middle = (low + high) >> 1;
    if (rows[middle]!.id < id) low = middle + 1;
    else high = middle;
  }
  return low;
}
