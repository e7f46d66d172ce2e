import { randomUUID } from 'node:crypto';
import type { StoredFile } from '@app/core/model/stored-file';
import type { Call } from '../../core/call';
import type { Frozen } from '../../core/declaration';
import { type Kind, list, maybe } from '../../core/fields';
import { isRecord } from '../../core/query';
import type { Row } from '../../core/store';
import type { Work } from '../../core/work';
import { innerFiles } from './file-owner.part';
import { type FileRow, files, findFile, holderOf, isOwn, recordOf } from './stored-files';

/** What forms send of a file: the record as they got it, or its id alone. Only who has sent a file, or sees the record that has it, may use it. */
const sentFile: Kind<FileRow> = {
  read(sent, { call, path, errors }) {
    const { token, id }: { token?: unknown; id?: unknown } = isRecord(sent) ? sent : { token: sent };
    const file = token ? findFile(call, token) : call.store.find(files, Number(id));
    if (file && mayUse(call, file)) return file;
    errors[path] = 'This file is no longer there. Please upload it again.';
    return undefined as never;
  },
};

function mayUse(call: Call, file: FileRow): boolean {
  const { owner, place } = file;
  const holder = owner && holderOf(call, owner.type, owner.id);
  if (!holder) return isOwn(call, file);
  const isInner = call.registry.of(innerFiles).some((inner) => place === placeOf(inner.type, owner.id, inner.place));
  const { accountId } = holder.row as Row & { accountId?: number };
  // Staff see every record in the back office, and may take along none of its files.
  return call.seenBy(call.me.id).sees(holder.resource, holder.row) && (!isInner || accountId === call.me.accountId);
}

/** A field of a form for one file, such as `avatar`. */
export const fileSent = maybe(sentFile);
/** For several, such as `gallery`. */
export const filesSent = maybe(list(sentFile));

export const placeOf = (type: string, id: number, name: string): string => `${type} ${id} ${name}`;

type SentFiles = Readonly<Record<string, FileRow | readonly FileRow[] | null | undefined>>;

/**
 * The files that rows of a type have, each in a place of its name:
 *
 *     const noteFiles = rowFiles('note');
 *     relations: { avatar: noteFiles.one('avatar'), gallery: noteFiles.many('gallery') }
 *
 *     const { avatar, gallery, ...sent } = call.body({ ...fields, avatar: fileSent, gallery: filesSent });
 *     noteFiles.keep(call, note.id, { avatar, gallery });
 */
export function rowFiles(type: string) {
  const find = ({ store }: Pick<Work, 'store'>, id: number, name: string): readonly FileRow[] =>
    [...store.by(files, 'place', placeOf(type, id, name))].sort((one, other) => one.position - other.position);
  const told = (name: string, { id }: Row, call: Call): readonly Frozen<StoredFile>[] =>
    find(call, id, name).map((file) => recordOf(call, file));

  return {
    one: (name: string) => ({ of: 'avatar' as const, made: (row: Row, call: Call) => told(name, row, call)[0] ?? null }),
    many: (name: string) => ({ of: 'file' as const, made: (row: Row, call: Call) => told(name, row, call) }),
    find,
    /** Places that were not sent stay as they are. */
    keep(call: Pick<Work, 'store'>, id: number, sent: SentFiles): void {
      for (const [name, value] of Object.entries(sent)) {
        if (value === undefined) continue;
        // As they are now: the same ones may have been given to another row just before.
        const chosen = [value ?? []].flat().flatMap(({ id: fileId }) => call.store.find(files, fileId) ?? []);
        const place = placeOf(type, id, name);
        for (const old of find(call, id, name)) if (!chosen.some((file) => file.id === old.id)) call.store.remove(files, old.id);
        chosen.forEach((file, position) => {
          const held = { owner: { type, id }, place, position };
          const { id: fileId, ...copied } = file;
          // What belongs to another row stays there too.
          if (file.place && file.place !== place) call.store.add(files, { ...copied, ...held, token: randomUUID() });
          else call.store.change(files, fileId, held);
        });
      }
    },
  };
}
