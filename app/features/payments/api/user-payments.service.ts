/*
 * Answers what the current account can do with a payment gateway. Each question first goes to
 * `getPayments`, which settles whose payments count, and PaymentGatewayHelper then judges them.
 * Nothing is kept here, so every call looks the user up again.
 */
import { Injectable, inject } from '@angular/core';
import type { GatewayPayments, UserPayments } from '@app/core/user/user';
import { UserService } from '@app/core/user/user.service';
import type { PaymentGateway } from './payment-gateway';
import { PaymentGatewayHelper } from './payment-gateway.helper';

/** How the current account takes payments. That of a team member is the landlord's. */
@Injectable({ providedIn: 'root' })
export class UserPaymentsService {
  private readonly userService = inject(UserService);

  /**
   * Throws for an admin role, and so do the methods below, which all pass through here. For a team
   * member with id 2 whose master has id 1, the payments are those of 1.
   */
  getPayments(user = this.userService.user()): UserPayments | undefined {
    if (this.userService.isAdmin(user)) throw new Error('You can not access payments because admin roles does not have them');
    return this.userService.masterOrSelf(user).payments;
  }

  getPaymentConfig(gateway: PaymentGateway): GatewayPayments | undefined {
    return this.getPayments()?.gateway?.[gateway];
  }

  isPaymentsEnabled(gateway: PaymentGateway): boolean {
    return PaymentGatewayHelper.isGatewayEnabled(this.getPayments(), gateway);
  }

  isPaymentsAllowed(gateway: PaymentGateway): boolean {
    return PaymentGatewayHelper.isGatewayAllowed(this.getPayments(), gateway);
  }

  isPaymentsActive(gateway: PaymentGateway): boolean {
    return PaymentGatewayHelper.isGatewayActive(this.getPayments(), gateway);
  }

  getPaymentsStatus(gateway: PaymentGateway): string | undefined {
    return PaymentGatewayHelper.getGatewayStatus(this.getPayments(), gateway);
  }
}
