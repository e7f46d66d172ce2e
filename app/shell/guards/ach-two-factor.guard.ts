/*
 * Decides whether a user still lacks the two-step authentication that faster payments call for;
 * the base class asks through `isMissing`.
 */
import { Injectable } from '@angular/core';
import { FasterPaymentHelper } from '@app/features/payments/api/faster-payment.helper';
import { PaymentGateway } from '@app/features/payments/api/payment-gateway';
import { TwoFactorSetupGuard } from './two-factor-setup.guard';

/** Faster payments need two-step authentication. Asked for every state that is entered. */
@Injectable({ providedIn: 'root' })
export class AchTwoFactorGuard extends TwoFactorSetupGuard {
  protected isMissing(): boolean {
    const { two_factor } = this.userService.user();
    // The second step is the user's own, while the gateway below is the master account's. Either
    // condition here settles the answer before the gateway is looked at.
    if (this.userService.isAdmin() || two_factor?.google2fa_enabled) return false;
    const gateway = this.userService.master().payments?.gateway?.[PaymentGateway.StripeConnect];
    return FasterPaymentHelper.isAchEnabled(gateway?.ndp_settings);
  }
}
