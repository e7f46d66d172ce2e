/*
 * Lets in only those who are allowed the gateway of their own and not the connected one; others
 * are sent to the list of settings.
 */
import { Injectable, inject } from '@angular/core';
import { BaseGuard } from '@app/core/guards/base.guard';
import type { GuardResult } from '@app/core/router/guard-runner';
import type { Transition } from '@uirouter/core';
import { PaymentGateway } from '../api/payment-gateway';
import { UserPaymentsService } from '../api/user-payments.service';

/** Whoever can be paid through the service's own account needs no other. */
@Injectable({ providedIn: 'root' })
export class StripeMerchantGuard extends BaseGuard {
  private readonly userPaymentsService = inject(UserPaymentsService);

  canActivate(transition: Transition): GuardResult {
    // The names on the left follow the order of the gateways. With both allowed, isOwn &&
    // !isConnected is false and the transition is rejected.
    const [isOwn, isConnected] = [PaymentGateway.Stripe, PaymentGateway.StripeConnect].map((gateway) =>
      this.userPaymentsService.isPaymentsAllowed(gateway),
    );
    return (isOwn && !isConnected) || this.reject(transition, { redirectState: 'settings.list' });
  }
}
