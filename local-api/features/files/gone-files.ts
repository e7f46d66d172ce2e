import { dropContent } from '../../core/data';
import { beforeLanding, job } from '../../core/feature';
import type { Row, Table } from '../../core/store';
import { type FileRow, files } from './stored-files';
import { textPictures } from './text-pictures';

/** Pictures inside texts hold what their token names. */
type Held = Row & Pick<FileRow, 'token' | 'owner' | 'sizes'> & { readonly content?: string };

const tables: readonly Table<Held>[] = [files, textPictures];

const namesOf = ({ token, content = token, sizes = {} }: Held): string[] => [content, ...Object.values(sizes).map((size) => size.content)];

export const dropping = job<readonly Held[]>('drop what no file holds any more', (former, work) => {
  for (const row of former) {
    // Other records may have copies, which share it.
    const held = work.store.by(files, 'content', row.content).flatMap(namesOf);
    for (const name of namesOf(row)) if (!held.includes(name)) dropContent(work, name);
  }
});

/** Files go with the record that has them. What they held follows as soon as that is certain, be it in the next run. */
export const goneFiles = beforeLanding((work) => {
  const { store, registry, data } = work;
  const gone = new Set([...store.changes].flatMap(([type, rows]) => [...rows].flatMap(([id, row]) => (row ? [] : `${type} ${id}`))));
  for (const table of gone.size ? tables : []) {
    for (const { id, owner } of store.all(table)) if (owner && gone.has(`${owner.type} ${owner.id}`)) store.remove(table, id);
  }
  const before = registry.storeOf(data);
  const former = tables.flatMap((table) =>
    [...(store.changes.get(table.type)?.keys() ?? [])].flatMap((id) => before.find(table, id) ?? []),
  );
  if (former.length) work.later(dropping, 0, former);
});
