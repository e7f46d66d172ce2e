/*
 * Asks for a whole page load when somebody other than the present user enters, which drops all
 * state in memory.
 */
import { Injectable, inject } from '@angular/core';
import type { EntryHook, EntryHookResult } from '@app/core/portals/entry-hook';
import type { User } from '@app/core/user/user';
import { UserHelper } from '@app/core/user/user.helper';
import { UserService } from '@app/core/user/user.service';

/** Nothing of a former user may stay in the page. */
@Injectable({ providedIn: 'root' })
export class MultiAccountEntryHook implements EntryHook {
  private readonly userService = inject(UserService);

  onEntry(user: User | null): EntryHookResult {
    const present = this.userService.user();
    // User 5 after user 4 restarts; the same id, or nobody signed in before, goes on.
    return user && UserHelper.isSignedIn(present) && present.id !== user.id ? { href: '/?multiAccount=1' } : undefined;
  }
}
