import { randomUUID } from 'node:crypto';
import { FileOther } from '@app/ui/services/media/file-other';
import type { Call } from '../../core/call';
import { keepContent } from '../../core/data';
import { files, recordOf } from './stored-files';

/** Kept for whoever asked for it, under an address that ends after a day. */
export function tellPdf(call: Call, name: string, content: Buffer): string {
  const file = call.store.add(files, {
    token: randomUUID(),
    accountId: call.me.accountId,
    type: FileOther.DocumentFile,
    name: `${name}.pdf`,
    ext: 'pdf',
    size: content.length,
    created_at: call.now,
    media: 'application/pdf',
    content: keepContent(call, content),
    position: 0,
  });
  return recordOf(call, file).file_url;
}
