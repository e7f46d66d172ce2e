import { TableRows } from './table-rows';

/** Rows are never changed in place: a change puts a new row in their stead, so layers and forks may share them. */
export interface Row {
  readonly id: number;
}

/** Ids of seeds stay below, whatever is added to them later. */
export const FIRST_OWN_ID = 100_000;

/** Names the rows of one kind. A `Resource` is a table that clients may see. */
export interface Table<R extends Row = Row> {
  readonly type: string;
  /** Never there: lets a table carry the type of its rows. */
  readonly row?: R;
}

/** What a key holds, or each value of the list that it holds. */
export type ValueOf<R, Key extends keyof R> = NonNullable<R[Key]> extends readonly (infer Item)[] ? Item : R[Key];

/** Rows come in the order of their ids. */
export interface Rows {
  all<R extends Row>(table: Table<R>): readonly R[];
  find<R extends Row>(table: Table<R>, id: number | null | undefined): R | undefined;
  /** The rows whose key holds this value, found without looking at the others: `by(leases, 'unitId', unit.id)`. */
  by<R extends Row, Key extends keyof R & string>(table: Table<R>, key: Key, value: ValueOf<R, Key> | null | undefined): readonly R[];
}

/** By table. */
export type Changes = Map<string, TableRows>;

/** What was changed, laid over rows that stay as they are: a store over the seeds, a request's own writes over its store. */
export class Store implements Rows {
  constructor(
    private readonly under: Rows,
    readonly newId: () => number,
    readonly changes: Changes = new Map(),
  ) {}

  all<R extends Row>(table: Table<R>): readonly R[] {
    const rows = this.under.all(table);
    return (this.changes.get(table.type)?.all(rows) as readonly R[] | undefined) ?? rows;
  }

  by<R extends Row, Key extends keyof R & string>(table: Table<R>, key: Key, value: ValueOf<R, Key> | null | undefined): readonly R[] {
    const rows = this.under.by(table, key, value);
    return (this.changes.get(table.type)?.by(key, value, rows) as readonly R[] | undefined) ?? rows;
  }

  find<R extends Row>(table: Table<R>, id: number | null | undefined): R | undefined {
    if (id == null) return undefined;
    const changed = this.changes.get(table.type)?.get(id) as R | null | undefined;
    return changed === undefined ? this.under.find(table, id) : (changed ?? undefined);
  }

  add<R extends Row>(table: Table<R>, row: Omit<R, 'id'>): R {
    // The row may be made of another one.
    return this.put(table, { ...row, id: this.newId() } as R);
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
    for (const [type, rows] of changes) for (const [id, row] of rows) settle(this.changesOf(type), id, row);
  }

  private put<R extends Row>(table: Table<R>, row: R): R {
    this.changesOf(table.type).set(row.id, deepFreeze(row));
    return row;
  }

  private changesOf(type: string): TableRows {
    const changed = this.changes.get(type) ?? new TableRows();
    this.changes.set(type, changed);
    return changed;
  }
}

/** Into what lies upon the seeds. They alone need to know of a removed row: jobs come and go by the thousand. */
export function settle(rows: TableRows, id: number, row: Row | null): void {
  rows.set(id, row);
  if (!row && id >= FIRST_OWN_ID) rows.delete(id);
}

export function deepFreeze<Value>(value: Value): Value {
  if (value && typeof value === 'object' && !Object.isFrozen(value)) {
    Object.freeze(value);
    Object.values(value).forEach(deepFreeze);
  }
  return value;
}
