import { inject } from '@angular/core';
import { BaseGuard } from '@app/core/guards/base.guard';
import { leadsTo } from '@app/core/guards/leads-to';
import type { GuardResult } from '@app/core/router/guard-runner';
import { UserService } from '@app/core/user/user.service';
import type { Transition } from '@uirouter/core';

const SECURITY_SETTINGS = 'gen2account_settings.security';

/** Sends those who have to switch two-step authentication on to where they can do it. */
export abstract class TwoFactorSetupGuard extends BaseGuard {
  protected readonly userService = inject(UserService);

  canActivate(transition: Transition): GuardResult {
    const isStaff = !!this.userService.meta().is_admin_session;
    if (isStaff || leadsTo(transition, SECURITY_SETTINGS, 'logout.logout') || !this.isMissing()) return true;
    const redirectUrl = transition.$to().url?.format(transition.params());
    // It leads on from there once the step is on.
    const setup = { name: SECURITY_SETTINGS, params: { redirectUrl } };
    return this.reject(transition, {
      redirectState: setup,
      fallbackState: setup,
      notice: $localize`Two-Step Authentication has not been enabled for your account.`,
    });
  }

  protected abstract isMissing(): boolean;
}
