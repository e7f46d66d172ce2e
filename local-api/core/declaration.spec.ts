import { type RowOf, extend, resource } from './feature';

interface NoteRecord {
  type: 'note';
  attributes: { title: string; length: number; tags: string[]; shared?: boolean };
  relations: { parent: NoteRecord | null; children: NoteRecord[] };
  filters: { search: string };
  sorts: 'title';
}

interface FolderRecord {
  type: 'folder';
  section: 'file_manager';
  attributes: object;
}

interface Note extends Omit<RowOf<NoteRecord>, 'length'> {
  parentId: number | null;
}

type Filed<Folder> = NoteRecord & { relations: { folder: Folder } };

/** Compiled by the check of types: each line below a mark must fail there. */
it('a resource answers what its record promises, no less and no more', () => {
  const parts = {
    type: 'note',
    visible: () => true,
    hidden: { parentId: true },
    attributes: { length: ({ title }: Note) => title.length },
    relations: { parent: { of: 'note', one: 'parentId' }, children: { of: 'note', by: 'parentId' } },
    filters: { search: () => true },
    sorts: { title: ({ title }: Note) => title },
  } as const;
  const notes = resource<Note, NoteRecord>(parts);

  // @ts-expect-error -- would tell a key that the record doesn't have
  resource<Note, NoteRecord>({ ...parts, hidden: {} });
  // @ts-expect-error -- lacks an attribute that no row holds
  resource<Note, NoteRecord>({ ...parts, attributes: {} });
  // @ts-expect-error -- of another type than promised
  resource<Note, NoteRecord>({ ...parts, attributes: { length: () => 'long' } });
  // @ts-expect-error -- lacks a relation
  resource<Note, NoteRecord>({ ...parts, relations: { parent: parts.relations.parent } });
  // @ts-expect-error -- one instead of a list
  resource<Note, NoteRecord>({ ...parts, relations: { ...parts.relations, children: { of: 'note', one: 'parentId' } } });
  // @ts-expect-error -- misspelt
  resource<Note, NoteRecord>({ ...parts, filters: { search: () => true, serch: () => true } });
  // @ts-expect-error -- lacks a sort
  resource<Note, NoteRecord>({ ...parts, sorts: {} });

  const inFolder = { ...parts, relations: { ...parts.relations, folder: { of: 'folder', one: 'parentId' } } } as const;
  resource<Note, Filed<FolderRecord | null>>(inFolder);
  // @ts-expect-error -- who sees the note may lack the rights to folders
  resource<Note, Filed<FolderRecord>>(inFolder);

  extend(notes, { attributes: { shared: () => true } });
  // @ts-expect-error -- misspelt
  extend(notes, { attributes: { shard: () => true } });
});
