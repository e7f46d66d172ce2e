import { FileOther } from '@app/ui/services/media/file-other';
import type { Call } from '../../core/call';
import type { Work } from '../../core/work';
import { job } from '../../core/feature';
import { MINUTES_PER_DAY } from '../../core/time';
import { type FileRow, addFile, files, recordOf } from './stored-files';

export const addPdfFor = (accountId: number, work: Work, name: string, content: Buffer, userId?: number): FileRow =>
  addFile(work, content, { accountId, userId, type: FileOther.DocumentFile, name: `${name}.pdf`, ext: 'pdf', media: 'application/pdf' });

export const addPdf = (call: Call, name: string, content: Buffer): FileRow => addPdfFor(call.me.accountId, call, name, content, call.me.id);

/** Kept for whoever asked for it, under an address that ends after a day, and the file with it. */
export function tellPdf(call: Call, name: string, content: Buffer): string {
  const file = addPdf(call, name, content);
  call.later(printedFile, MINUTES_PER_DAY, file.id);
  return recordOf(call, file).file_url;
}

export const printedFile = job('throw a printed file away', (id: number, { store }) => {
  if (store.find(files, id)) store.remove(files, id);
});
