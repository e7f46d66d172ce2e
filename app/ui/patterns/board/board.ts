import { DestroyRef, inject, linkedSignal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import type { AnyRecord, ApiRecord, FiltersOf } from '@app/core/http/api-record';
import { type Observable, forkJoin, map } from 'rxjs';
import type { EStatusOption } from '../../display/status/e-status-options';
import { isSameValue } from '../../services/is-same-value';
import { ListPage, type ListAnswer, type ListOptions, type ListQuery } from '../list/list-page';

interface ColumnOptions<Key> {
  key: Key;
  title: string;
  /** As statuses have one. */
  mark?: EStatusOption;
}

export interface BoardColumn<Row, Key = unknown> extends ColumnOptions<Key> {
  /** How many rows it has, whatever is shown of them. */
  total: number;
  rows: readonly Row[];
}

export interface BoardOptions<Row, Key, R extends ApiRecord> extends Pick<ListOptions<R, Row>, 'filter' | 'follows' | 'load' | 'right'> {
  columns: readonly ColumnOptions<Key>[];
  /** Finds the rows of a column. */
  filterOf: (key: Key) => FiltersOf<R>;
  /** Whether the user can bring a row there. */
  accepts?: (row: Row, key: Key) => boolean;
  /** Brings it there. False when the host refuses, or the user steps back: then it returns to where it was. Without it, cards stay put. */
  move?: (row: Row, key: Key) => Promise<boolean>;
}

/** What the columns need of `Board`. */
export type ShownBoard<Row extends { id: number | string }> = Pick<Board<Row>, 'accepts' | 'columns' | 'isMovable' | 'move' | 'showNext'>;

/** Rows of a column at first, and with each "Show next". */
const TAKE = 20;

/**
 * Rows in columns, such as one for each status, between which they are dragged. Drawn by `<board-page>` in the rows of a `<list-page>`. For
 * a component's field:
 *
 *     protected readonly board = new Board({ filter, columns, filterOf: (status) => ({ status }), load, accepts, move });
 */
export class Board<Row extends { id: number | string }, Key = unknown, R extends ApiRecord = AnyRecord> {
  private readonly takes = new Map<Key, number>();
  private readonly destroyRef = inject(DestroyRef);
  private query?: ListQuery<R>;

  /** All columns are its rows. */
  readonly list: ListPage<BoardColumn<Row, Key>, R>;
  /** As the host tells them, until somebody moves a row or asks for more. */
  readonly columns;

  constructor(private readonly options: BoardOptions<Row, Key, R>) {
    const { filter, follows, right } = options;
    this.list = new ListPage<BoardColumn<Row, Key>, R>({ filter, follows, right, isWhole: true, load: (query) => this.load(query) });
    this.columns = linkedSignal<readonly BoardColumn<Row, Key>[]>(() => this.list.items() ?? []);
  }

  get isMovable(): boolean {
    return !!this.options.move;
  }

  accepts(row: Row, key: Key): boolean {
    return !!this.options.accepts?.(row, key);
  }

  /** Of one column alone. */
  showNext({ key, rows }: BoardColumn<Row, Key>): void {
    const { query } = this;
    if (!query) return;
    this.takes.set(key, rows.length + TAKE);
    const column = this.options.columns.find((each) => each.key === key)!;
    this.ask(column, query)
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe({
        next: (longer) => {
          // Another filter has been set meanwhile.
          if (query === this.query) this.columns.update((columns) => columns.map((each) => (each.key === key ? longer : each)));
        },
        // The notice says so, and the button is still there.
        error: () => undefined,
      });
  }

  /** At once, and back again when it comes to nothing. */
  async move(row: Row, from: { key: Key; place: number }, to: { key: Key; place: number }): Promise<void> {
    this.columns.update((columns) => put(columns, row, to));
    if (await this.options.move?.(row, to.key)) this.list.reload();
    else this.columns.update((columns) => put(columns, row, from));
  }

  private load(query: ListQuery<R>): Observable<ListAnswer<BoardColumn<Row, Key>>> {
    if (!isSameValue(query, this.query)) this.takes.clear();
    this.query = query;
    return forkJoin(this.options.columns.map((column) => this.ask(column, query))).pipe(
      map((columns) => {
        const total = columns.reduce((sum, column) => sum + column.total, 0);
        const pagination = { current_page: 1, per_page: total, count: total, total, total_pages: 1 };
        return { list: total ? columns : [], pagination };
      }),
    );
  }

  private ask(column: ColumnOptions<Key>, query: ListQuery<R>): Observable<BoardColumn<Row, Key>> {
    const filter = { ...query.filter, ...this.options.filterOf(column.key) };
    const custom = { page: 1, take: this.takes.get(column.key) ?? TAKE } as ListQuery<R>['custom'];
    const answer$ = this.options.load({ ...query, filter, custom });
    return answer$.pipe(map(({ list, pagination }) => ({ ...column, rows: list, total: pagination.total })));
  }
}

/** Moves a row, with the counters. */
function put<Row extends { id: number | string }, Key>(
  columns: readonly BoardColumn<Row, Key>[],
  row: Row,
  { key, place }: { key: Key; place: number },
): BoardColumn<Row, Key>[] {
  return columns.map((column) => {
    const others = column.rows.filter(({ id }) => id !== row.id);
    const isTarget = column.key === key;
    const total = column.total + Number(isTarget) - Number(others.length < column.rows.length);
    return { ...column, total, rows: isTarget ? [...others.slice(0, place), row, ...others.slice(place)] : others };
  });
}
