import type { Seeds } from './feature';
import { type Row, type Rows, type Table, deepFreeze } from './store';
import { TableRows } from './table-rows';
import { HOME_ZONE, dayIn, toServerTime } from './time';

/** What every store starts with: made when first asked for, so seeds may read one another in any order. */
export class SeededRows implements Rows {
  private readonly tables = new Map<string, TableRows>();

  constructor(
    private readonly seeds: readonly Seeds[],
    private readonly start: number,
  ) {}

  all<R extends Row>(table: Table<R>): readonly R[] {
    return this.rowsOf(table.type).all() as readonly R[];
  }

  find<R extends Row>(table: Table<R>, id: number | null | undefined): R | undefined {
    return this.rowsOf(table.type).get(id ?? 0) as R | undefined;
  }

  by<R extends Row>(table: Table<R>, key: string, value: unknown): readonly R[] {
    return this.rowsOf(table.type).by(key, value) as readonly R[];
  }

  /** A date, counted in days from the day on which the store began, as the demonstration accounts saw it. */
  day(offset = 0): string {
    return dayIn(HOME_ZONE, this.start, offset);
  }

  time(days = 0): string {
    return toServerTime(this.start + days * 86_400_000);
  }

  private rowsOf(type: string): TableRows {
    const made = this.tables.get(type);
    if (made) return made;
    const rows = new TableRows();
    this.tables.set(type, rows);
    for (const { make } of this.seeds.filter((seeds) => seeds.type === type)) {
      try {
        for (const row of make(this)) {
          if (rows.has(row.id)) throw new Error(`there is another ${row.id}`);
          rows.set(row.id, deepFreeze(row));
        }
      } catch (error) {
        console.error(`[local API] Seeds of "${type}" are left out:`, error);
      }
    }
    return rows;
  }
}
