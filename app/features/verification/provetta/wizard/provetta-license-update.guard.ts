/*
 * Lets a transition through when the helper says the status of the user's background check calls
 * for a new license. Otherwise the answer comes from reject, with the security settings as both
 * redirect and fallback state.
 */
import { Injectable, inject } from '@angular/core';
import { BaseGuard } from '@app/core/guards/base.guard';
import type { GuardResult } from '@app/core/router/guard-runner';
import { UserService } from '@app/core/user/user.service';
import type { Transition } from '@uirouter/core';
import { ProvettaHelper } from '../api/provetta-status.helper';

@Injectable({ providedIn: 'root' })
export class ProvettaLicenseUpdateGuard extends BaseGuard {
  private readonly userService = inject(UserService);

  canActivate(transition: Transition): GuardResult {
    const redirectState = 'gen2account_settings.security';
    const status = ProvettaHelper.getProvetta(this.userService.user())?.status;
    return ProvettaHelper.isNeedUpdateLicense(status) || this.reject(transition, { redirectState, fallbackState: redirectState });
  }
}
