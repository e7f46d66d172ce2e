import { randomUUID } from 'node:crypto';
import type { ApiRecord } from '@app/core/http/api-record';
import type { Work } from '../../core/work';
import { resource } from '../../core/feature';
import type { Row } from '../../core/store';
import { sealedFiles } from '../files/file-owner.part';
import { placeOf } from '../files/row-files';
import { type FileRow, files } from '../files/stored-files';

interface KeptPaper extends Row {
  readonly accountId: number;
  /** The homes it is about, for owners who look for it there. */
  readonly property: readonly number[];
}

/** What somebody has signed is theirs: it stays among their files, whatever the other side does with the record for which it was signed. */
export const keptPapers = resource<KeptPaper, ApiRecord>({
  type: 'kept_paper',
  visible: ({ accountId }, { me }) => accountId === me.accountId,
  hidden: { property: true },
});

export const sealedPapers = sealedFiles(keptPapers, () => true);

/** A copy of the other side's. */
export function keepPaper({ store }: Work, accountId: number, { id: _, ...paper }: FileRow, property: readonly number[] = []): void {
  const { id } = store.add(keptPapers, { accountId, property });
  const place = placeOf(keptPapers.type, id, 'paper');
  store.add(files, { ...paper, accountId, token: randomUUID(), owner: { type: keptPapers.type, id }, place, position: 0 });
}
