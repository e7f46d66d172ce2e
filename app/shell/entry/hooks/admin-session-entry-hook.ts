import { Injectable, inject } from '@angular/core';
import type { EntryHook, EntryHookResult } from '@app/core/portals/entry-hook';
import { LocalStorageService } from '@app/core/storage/local-storage.service';
import type { User } from '@app/core/user/user';
import { UserHelper } from '@app/core/user/user.helper';

/** Written when a staff member signs in as a user: where they left the back office. */
export const ADMIN_SESSION_URL = 'ADMIN_SESSION_URL';

/** Brings staff back who have worked signed in as a user. */
@Injectable({ providedIn: 'root' })
export class AdminSessionEntryHook implements EntryHook {
  private readonly storage = inject(LocalStorageService);

  async onEntry(user: User | null): Promise<EntryHookResult> {
    if (!user || !UserHelper.isAdmin(user)) return undefined;
    const url = await this.storage.get<string>(ADMIN_SESSION_URL);
    if (!url) return undefined;
    await this.storage.remove(ADMIN_SESSION_URL);
    return { url };
  }
}
