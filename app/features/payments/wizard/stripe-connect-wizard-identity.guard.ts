/*
 * Lets a verified user through to the guarded state and turns others away to the identity state.
 */
import { Injectable, inject } from '@angular/core';
import { BaseGuard } from '@app/core/guards/base.guard';
import type { GuardResult } from '@app/core/router/guard-runner';
import { UserService } from '@app/core/user/user.service';
import type { Transition } from '@uirouter/core';
import { IDENTITY_STATE, identityNeeded } from '../api/identity-needed';

@Injectable({ providedIn: 'root' })
export class StripeConnectWizardIdentityGuard extends BaseGuard {
  private readonly userService = inject(UserService);

  /**
   * The right side of || runs only for an unverified user, so the notice is built from the master
   * user only then.
   */
  canActivate(transition: Transition): GuardResult {
    return (
      this.userService.isVerified() ||
      this.reject(transition, { redirectState: IDENTITY_STATE, notice: identityNeeded(this.userService.master()) })
    );
  }
}
