/*
 * Redirects a suspended user to `common.suspended`, going by the flag on the user record. Sessions
 * marked `is_admin_session` pass regardless of it.
 */
import { Injectable, inject } from '@angular/core';
import { BaseGuard } from '@app/core/guards/base.guard';
import { leadsTo } from '@app/core/guards/leads-to';
import type { GuardResult } from '@app/core/router/guard-runner';
import { UserService } from '@app/core/user/user.service';
import type { Transition } from '@uirouter/core';

const SUSPENDED = 'common.suspended';

/** A suspended account sees one page, and may sign out. Asked for every state that is entered. */
@Injectable({ providedIn: 'root' })
export class SuspendedUserGuard extends BaseGuard {
  private readonly userService = inject(UserService);

  canActivate(transition: Transition): GuardResult {
    const isFree = !this.userService.user().is_suspended || !!this.userService.meta().is_admin_session;
    // The suspended page itself has to pass, or the redirect to it would be refused in turn and
    // never arrive.
    if (isFree || leadsTo(transition, SUSPENDED, 'logout.logout')) return true;
    return this.reject(transition, { redirectState: SUSPENDED, fallbackState: SUSPENDED });
  }
}
