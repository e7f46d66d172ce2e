/*
 * Lets a transition pass only while the session storage holds a truthy IS_TWO_FACTOR_DUE, and
 * otherwise rejects it towards the login. The states of both two-factor pages run it on entry.
 */
import { Injectable, inject } from '@angular/core';
import { BaseGuard } from '@app/core/guards/base.guard';
import type { GuardResult } from '@app/core/router/guard-runner';
import { SessionStorageService } from '@app/core/storage/session-storage.service';
import type { Transition } from '@uirouter/core';
import { AuthRoute } from '../api/auth-route';
import { IS_TWO_FACTOR_DUE } from '../auth.service';

/** Nobody is asked for a code before the password was right. */
@Injectable({ providedIn: 'root' })
export class TwoFactorDueGuard extends BaseGuard {
  private readonly sessionStorage = inject(SessionStorageService);

  async canActivate(transition: Transition): Promise<GuardResult> {
    if (await this.sessionStorage.get(IS_TWO_FACTOR_DUE)) return true;
    // Both targets are the login, so it makes no difference which of them applies.
    return this.reject(transition, { redirectState: AuthRoute.Login, fallbackState: AuthRoute.Login });
  }
}
