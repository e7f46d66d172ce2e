import type { Call } from '../../core/call';
import { type Resource, part } from '../../core/feature';
import type { Row, Table } from '../../core/store';
import type { FileRow } from './stored-files';

/** Files of these types, as uploads name them, belong to rows of the resource: whoever may see the row may see them, and whoever may edit it may add some. */
export const fileOwner = part((resource: Resource, types: readonly number[]) => ({ resource, types }));

/** Nobody changes or deletes the files of these rows any more, such as those of what was signed. */
export const sealedFiles = part(<R extends Row>(resource: Table<R>, isSealed: (row: R, call: Call) => boolean) => ({
  type: resource.type,
  isSealed: isSealed as (row: Row, call: Call) => boolean,
}));

/** What the right to see a row of this table leaves open, where no section says who edits it. `demand` throws why somebody may not change its files. */
export const fileKeepers = part(<R extends Row>({ type }: Table<R>, demand: (row: R, call: Call) => void) => ({
  type,
  demand: demand as (row: Row, call: Call) => void,
}));

/** Files that a row of this table keeps to itself, though the user sees the row: those of a deleted message, for example. */
export const closedFiles = part(<R extends Row>({ type }: Table<R>, isClosed: (row: R, call: Call, file: FileRow) => boolean) => ({
  type,
  isClosed: isClosed as (row: Row, call: Call, file: FileRow) => boolean,
}));

/** What a row of this table has in this place is for its own account, though others see the row. */
export const innerFiles = part(({ type }: Table, place: string) => ({ type, place }));

/** Papers of one person, in rows of this table: they open for whoever has sent them, and for whom a route gives their address. It ends soon. */
export const privateFiles = part(<R extends Row>({ type }: Table<R>) => ({ type }));

/** Tells whoever has a row of this table on the screen that a file of it was deleted elsewhere. */
export const fileLoss = part(<R extends Row>({ type }: Table<R>, tell: (row: R, call: Call) => void) => ({
  type,
  tell: tell as (row: Row, call: Call) => void,
}));

/** Asked before a file of so many bytes is kept. It throws what the user is told. */
export const uploadCheck = part((check: (call: Call, size: number) => void) => ({ check }));
