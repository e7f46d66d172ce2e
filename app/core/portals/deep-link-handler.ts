import type { EntryParams } from '../auth/entry-params.service';
import type { User } from '../user/user';

/** Gives the in-app address that a link opens which the phone apps have received. */
export interface DeepLinkHandler {
  onOpen(user: User | null, params: EntryParams): Promise<string | undefined>;
}
