import type { StoredFile } from '@app/core/model/stored-file';
import { FileOther } from '@app/ui/services/media/file-other';
import type { LeaseAttachments, LeaseAttachmentsBody } from './lease-view.api';

/** Files may come and go in any order: their tokens tell. */
function isChanged(files: readonly StoredFile[], stored: readonly StoredFile[]): boolean {
  const tokens = new Set(stored.map(({ token }) => token));
  return files.length !== stored.length || files.some(({ token }) => !tokens.has(token));
}

/** Only the sets that have changed. */
export function getAttachmentsBody(files: LeaseAttachments, stored: LeaseAttachments): LeaseAttachmentsBody {
  return {
    ...(isChanged(files.files, stored.files) && { files_shared: files.files.filter(({ type }) => type === (FileOther.Leases as number)) }),
    ...(isChanged(files.files_private, stored.files_private) && { files_private: files.files_private }),
  };
}
