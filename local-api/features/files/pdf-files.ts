import { FileOther } from '@app/ui/services/media/file-other';
import type { Call } from '../../core/call';
import type { Work } from '../../core/work';
import { type FileRow, addFile, recordOf } from './stored-files';

export const addPdfFor = (accountId: number, work: Work, name: string, content: Buffer): FileRow =>
  addFile(work, content, { accountId, type: FileOther.DocumentFile, name: `${name}.pdf`, ext: 'pdf', media: 'application/pdf' });

export const addPdf = (call: Call, name: string, content: Buffer): FileRow => addPdfFor(call.me.accountId, call, name, content);

/** Kept for whoever asked for it, under an address that ends after a day. */
export const tellPdf = (call: Call, name: string, content: Buffer): string => recordOf(call, addPdf(call, name, content)).file_url;
