import { type FileStatistic, type FileStatistics, fullStorageDescription } from '@app/features/documents/api/listed-file';
import { shortFileSize } from '@app/ui/files/engine/format-file-size';
import { FileKind } from '@app/ui/services/media/file-kind';
import type { Call } from '../../core/call';
import { invalid } from '../../core/errors';
import { table } from '../../core/feature';
import type { Row } from '../../core/store';
import { uploadCheck } from '../files/file-owner.part';
import { type FileRow, files } from '../files/stored-files';
import { kindOf, listedFiles } from './listed-files';
import { MILLISECONDS_PER_HOUR, millisecondsOf } from '../../core/time';

const GIGABYTE = 1024 ** 3;
const USUAL = 10 * GIGABYTE;

/** Of accounts that may use more or less than is usual. */
export interface AllowanceRow extends Row {
  readonly accountId: number;
  readonly bytes: number;
}

export const allowances = table<AllowanceRow>('file_allowance');

const allowanceOf = ({ me, store }: Call): number => store.by(allowances, 'accountId', me.accountId)[0]?.bytes ?? USUAL;

const sizeOf = (rows: readonly FileRow[]): number => rows.reduce((sum, { size }) => sum + size, 0);

/** Of what the user finds there, so that the figures agree with the list. */
export function statistics(call: Call): FileStatistics {
  const all = call.rows(listedFiles);
  const allowed = allowanceOf(call);
  const tell = (rows: readonly FileRow[]): FileStatistic => ({
    total: rows.length,
    total_size: shortFileSize(sizeOf(rows)),
    allowed: shortFileSize(allowed),
    // Never rounded up: it is full at 99.
    percent: `${Math.min(100, Math.floor((sizeOf(rows) / allowed) * 10_000) / 100)}%`,
  });
  const isImage = (file: FileRow) => [FileKind.RasterImage, FileKind.VectorImage].includes(kindOf(file));
  const isVideo = (file: FileRow) => kindOf(file) === FileKind.Video;
  return {
    all: tell(all),
    images: tell(all.filter(isImage)),
    documents: tell(all.filter((file) => !isImage(file) && !isVideo(file))),
    videos: tell(all.filter(isVideo)),
  };
}

/** Files of forms that are still open count too, or several at once would pass. */
const waitingOf = ({ me, store, time }: Call): FileRow[] => {
  const isWaiting = ({ created_at, owner }: FileRow) => !owner && time - millisecondsOf(created_at) < MILLISECONDS_PER_HOUR;
  return store.by(files, 'accountId', me.accountId).filter(isWaiting);
};

/** Whoever of a team uploads it, the account's own storage has to have room. */
export const storageCheck = uploadCheck((call, size) => {
  const owner = call.seenBy(call.me.accountId);
  if (sizeOf(owner.rows(listedFiles)) + sizeOf(waitingOf(call)) + size > allowanceOf(call)) throw invalid({ file: fullStorageDescription });
});
