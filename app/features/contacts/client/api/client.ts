import type { StoredFile } from '@app/core/model/stored-file';
import type { BusinessFields } from '../../contact/api/contact-fields';
import type { ContactStatus } from '../../contact/api/contact-status';

/** For whom a service pro works. `email` belongs to the account behind a client; the pro's own entries are the others. */
export interface Client extends BusinessFields {
  id: number;
  name: string;
  status: ContactStatus;
  created_at: string;
  archived_at: string | null;
  avatar: StoredFile | null;
  files: StoredFile[];
  /** The messages with them. */
  thread?: { id: number } | null;
  /** On its own page, while they are connected. */
  real_user?: object | null;
}
