/*
 * Admits a transition when the user's payments include an allowed gateway. Otherwise it rejects,
 * with a notice that payments are unavailable and the settings list as both redirect and fallback.
 */
import { Injectable, inject } from '@angular/core';
import { BaseGuard } from '@app/core/guards/base.guard';
import type { GuardResult } from '@app/core/router/guard-runner';
import type { Transition } from '@uirouter/core';
import { PaymentGatewayHelper } from '../api/payment-gateway.helper';
import { PAYMENTS_UNAVAILABLE } from '../api/payments-unavailable';
import { UserPaymentsService } from '../api/user-payments.service';

/** For those alone to whom any gateway is allowed. */
@Injectable({ providedIn: 'root' })
export class SettingsPaymentGuard extends BaseGuard {
  private readonly userPaymentsService = inject(UserPaymentsService);

  /**
   * True lets the transition go on; reject is called only when no gateway is allowed.
   */
  canActivate(transition: Transition): GuardResult {
    const isAllowed = PaymentGatewayHelper.hasAllowedPayment(this.userPaymentsService.getPayments());
    const refusal = { redirectState: 'settings.list', fallbackState: 'settings.list', notice: PAYMENTS_UNAVAILABLE };
    return isAllowed || this.reject(transition, refusal);
  }
}
