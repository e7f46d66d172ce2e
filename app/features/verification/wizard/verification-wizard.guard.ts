/*
 * Lets a user into the verification wizard when canOpenVerification holds for them. Otherwise the
 * transition is rejected with the security page of the account settings, given both as the
 * redirect and as the fallback, so both cases name one target.
 */
import { Injectable, inject } from '@angular/core';
import { BaseGuard } from '@app/core/guards/base.guard';
import type { GuardResult } from '@app/core/router/guard-runner';
import { UserService } from '@app/core/user/user.service';
import type { Transition } from '@uirouter/core';
import { canOpenVerification } from '../api/can-open-verification';

/** Whoever has nothing to prove just now reads how it stands instead. */
@Injectable({ providedIn: 'root' })
export class VerificationWizardGuard extends BaseGuard {
  private readonly userService = inject(UserService);

  canActivate(transition: Transition): GuardResult {
    const redirectState = 'gen2account_settings.security';
    return canOpenVerification(this.userService.user()) || this.reject(transition, { redirectState, fallbackState: redirectState });
  }
}
