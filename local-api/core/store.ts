/** Rows are never changed in place: a change puts a new row in their stead, so layers and forks may share them. */
export interface Row {
  readonly id: number;
}

/** Names the rows of one kind. A `Resource` is a table that clients may see. */
export interface Table<R extends Row = Row> {
  readonly type: string;
  /** Never there: lets a table carry the type of its rows. */
  readonly row?: R;
}

export interface Rows {
  all<R extends Row>(table: Table<R>): readonly R[];
  find<R extends Row>(table: Table<R>, id: number | null | undefined): R | undefined;
}

/** By table and id; `null` stands for a removed row. */
export type Changes = Map<string, Map<number, Row | null>>;

/** What was changed, laid over rows that stay as they are: a store over the seeds, a request's own writes over its store. */
export class Store implements Rows {
  constructor(
    private readonly under: Rows,
    private readonly newId: () => number,
    readonly changes: Changes = new Map(),
  ) {}

  all<R extends Row>(table: Table<R>): readonly R[] {
    const rows = this.under.all(table);
    const changed = this.changes.get(table.type) as Map<number, R | null> | undefined;
    if (!changed?.size) return rows;
    const known = new Set(rows.map(({ id }) => id));
    const added = [...changed.values()].filter((row) => row && !known.has(row.id));
    return [...rows.map((row) => (changed.has(row.id) ? changed.get(row.id) : row)), ...added].filter((row): row is R => !!row);
  }

  find<R extends Row>(table: Table<R>, id: number | null | undefined): R | undefined {
    if (id == null) return undefined;
    const changed = this.changes.get(table.type)?.get(id) as R | null | undefined;
    return changed === undefined ? this.under.find(table, id) : (changed ?? undefined);
  }

  add<R extends Row>(table: Table<R>, row: Omit<R, 'id'>): R {
    return this.put(table, { id: this.newId(), ...row } as R);
  }

  change<R extends Row>(table: Table<R>, id: number, changes: Partial<Omit<R, 'id'>>): R {
    const row = this.find(table, id);
    if (!row) throw new Error(`There is no ${table.type} ${id} to change.`);
    return this.put(table, { ...row, ...changes, id });
  }

  remove(table: Table, id: number): void {
    this.changesOf(table.type).set(id, null);
  }

  /** Takes over all that the layer above has changed, at once. */
  land({ changes }: Store): void {
    for (const [type, rows] of changes) for (const [id, row] of rows) this.changesOf(type).set(id, row);
  }

  private put<R extends Row>(table: Table<R>, row: R): R {
    this.changesOf(table.type).set(row.id, deepFreeze(row));
    return row;
  }

  private changesOf(type: string): Map<number, Row | null> {
    const changed = this.changes.get(type) ?? new Map<number, Row | null>();
    this.changes.set(type, changed);
    return changed;
  }
}

export function deepFreeze<Value>(value: Value): Value {
  if (value && typeof value === 'object' && !Object.isFrozen(value)) {
    Object.freeze(value);
    Object.values(value).forEach(deepFreeze);
  }
  return value;
}
