import type { Call } from '../../core/call';
import { part } from '../../core/feature';
import type { Row, Table } from '../../core/store';
import type { FileRow } from '../files/stored-files';

/** Papers about a property that belong to rows of this table: they stand among its own files, and can't be taken away there. */
export const propertyPapers = part(<R extends Row>({ type }: Table<R>, find: (propertyId: number, call: Call) => readonly FileRow[]) => ({
  type,
  find,
}));
