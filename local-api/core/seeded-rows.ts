import type { Seeds } from './feature';
import { type Row, type Rows, type Table, deepFreeze } from './store';
import { TableRows } from './table-rows';
import { HOME_ZONE, MILLISECONDS_PER_DAY, dayIn, toServerTime } from './time';

/** What every store starts with: made when first asked for, so seeds may read one another in any order. */
export class SeededRows implements Rows {
  private readonly tables = new Map<string, TableRows>();
  /** Ids by table. */
  private readonly misplaced = new Map<string, number[]>();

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
    return toServerTime(this.start + days * MILLISECONDS_PER_DAY);
  }

  /** Makes all of them at once, so that an id that two parts take shows at the start, and not to whoever first opens a page. */
  check(): void {
    for (const { type } of this.seeds) this.rowsOf(type);
    const faults = [...this.misplaced].map(([type, ids]) => {
      const last = Math.max(this.rowsOf(type).all().at(-1)?.id ?? 0, ...this.partsOf(type).map((part) => part.ids?.[1] ?? 0));
      return `Seeds of "${type}" take ids that others have: ${ids.join(', ')}. All are free from ${last + 1} on.`;
    });
    if (faults.length) throw new Error(faults.join('\n'));
  }

  private partsOf(type: string): readonly Seeds[] {
    return this.seeds.filter((seeds) => seeds.type === type);
  }

  private rowsOf(type: string): TableRows {
    const made = this.tables.get(type);
    if (made) return made;
    const rows = new TableRows();
    this.tables.set(type, rows);
    const parts = this.partsOf(type);
    for (const part of parts) {
      const mayHave = (id: number): boolean =>
        parts.every((other) => (other === part ? !other.ids || keeps(other, id) : !keeps(other, id)));
      for (const row of this.make(part)) {
        if (!rows.has(row.id) && mayHave(row.id)) rows.set(row.id, deepFreeze(row));
        else this.misplaced.set(type, [...(this.misplaced.get(type) ?? []), row.id]);
      }
    }
    return rows;
  }

  /** Seeds may need those of a feature that is left out. */
  private make({ type, make }: Seeds): readonly Row[] {
    try {
      return make(this);
    } catch (error) {
      console.error(`[local API] Seeds of "${type}" are left out:`, error);
      return [];
    }
  }
}

const keeps = ({ ids }: Seeds, id: number): boolean => !!ids && ids[0] <= id && id <= ids[1];
