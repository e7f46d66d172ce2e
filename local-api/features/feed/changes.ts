import type { Row, Table } from '../../core/store';
import type { Work } from '../../core/work';

interface Change<R extends Row> {
  readonly now: R;
  /** Nothing for a new one. */
  readonly before: R | undefined;
}

/** Rows that are there after this work, with what they were. */
export const changesOf = <R extends Row>(work: Work, table: Table<R>): Change<R>[] =>
  work.changed(table).flatMap(({ id }) => {
    const now = work.store.find(table, id);
    return now ? [{ now, before: work.former(table, id) }] : [];
  });

export const addedTo = <R extends Row>(work: Work, table: Table<R>): R[] =>
  changesOf(work, table).flatMap(({ now, before }) => (before ? [] : [now]));
