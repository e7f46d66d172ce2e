/*
 * Supplies the condition for the redirect in `TwoFactorSetupGuard`: that class exempts admin
 * sessions and picks the target, and asks `isMissing` last.
 */
import { Injectable, inject } from '@angular/core';
import { TwoFactorService } from '@app/features/auth/api/two-factor.service';
import { OnBoardingStatusService } from '@app/features/on-boarding/api/on-boarding-status.service';
import { TwoFactorSetupGuard } from './two-factor-setup.guard';

/** Asked before every navigation. */
@Injectable({ providedIn: 'root' })
export class MandatoryTwoFactorGuard extends TwoFactorSetupGuard {
  private readonly onBoardingStatusService = inject(OnBoardingStatusService);
  private readonly twoFactorService = inject(TwoFactorService);

  protected isMissing(): boolean {
    // Once onboarding has started this is false, so even an account with mandatory two-factor
    // passes.
    return this.twoFactorService.is2faMandatory() && !this.onBoardingStatusService.isOnboardingStarted();
  }
}
