import type { EntryParams } from '../auth/entry-params.service';
import type { User } from '../user/user';

interface Answer {
  /** Done when this answer is followed: of all hooks, only one is. */
  onFollow?: () => void;
}

/** Where the visit goes on: an in-app address, or a whole page load. Nothing when the hook has no opinion. */
export type EntryHookResult = (Answer & ({ url: string } | { href: string })) | undefined;

/** Acts when somebody enters the application, or when another account takes over. */
export interface EntryHook {
  onEntry(user: User | null, params: EntryParams): EntryHookResult | Promise<EntryHookResult>;
}
