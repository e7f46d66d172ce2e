/*
 * Compares the gateways that are active or allowed in a payments record with those a caller names.
 * The public methods first collect the matching gateways with a rule of the helper, then ask
 * whether they are exactly the named ones or include others. One gateway or a list may be passed.
 */
import { Injectable, inject } from '@angular/core';
import type { UserPayments } from '@app/core/user/user';
import { UserService } from '@app/core/user/user.service';
import { PaymentGateway } from './payment-gateway';
import { PaymentGatewayHelper } from './payment-gateway.helper';
import { UserPaymentsService } from './user-payments.service';

type Gateways = PaymentGateway | readonly PaymentGateway[];

/** The rules of `PaymentGatewayHelper`, for the current account where no other is given. */
@Injectable({ providedIn: 'root' })
export class PaymentGatewayService {
  private readonly userPaymentsService = inject(UserPaymentsService);
  private readonly userService = inject(UserService);

  /**
   * Leaving `payments` out, or passing undefined, means the current account, so a contact without
   * a record must not be passed as undefined if its own answer is wanted.
   */
  isActiveOnly(gateways: Gateways, payments = this.own): boolean {
    return isOnly(gateways, gatewaysOf(payments, PaymentGatewayHelper.isGatewayActive));
  }

  /**
   * With Stripe and Stripe Connect active, asking for Stripe Connect gives true here and false in
   * `isActiveOnly`.
   */
  isActiveOtherThan(gateways: Gateways, payments = this.own): boolean {
    return isOtherThan(gateways, gatewaysOf(payments, PaymentGatewayHelper.isGatewayActive));
  }

  isAllowedOnly(gateways: Gateways, payments = this.own): boolean {
    return isOnly(gateways, gatewaysOf(payments, PaymentGatewayHelper.isGatewayAllowed));
  }

  isAllowedOtherThan(gateways: Gateways, payments = this.own): boolean {
    return isOtherThan(gateways, gatewaysOf(payments, PaymentGatewayHelper.isGatewayAllowed));
  }

  /** Of a landlord: whether the rent can be paid online. */
  isCurrencyAvailable(currency: string, payments = this.own): boolean {
    return PaymentGatewayHelper.getPaymentGateways(payments, currency).length > 0;
  }

  /** The user may have an account at the provider, or somebody whom the user pays. */
  isStripeConnectAllowed(): boolean {
    // Without contacts, the user's own record alone decides.
    const all = [this.own, ...(this.userService.meta()?.contacts ?? []).map(({ payments }) => payments)];
    return all.some((payments) => PaymentGatewayHelper.isGatewayAllowed(payments, PaymentGateway.StripeConnect));
  }

  /**
   * Read on each call, so a change of the account's payments shows in the next answer.
   */
  private get own(): UserPayments | undefined {
    return this.userPaymentsService.getPayments();
  }
}

/**
 * Goes through the enum, not the record's keys, so gateways unknown to the enum are ignored.
 */
const gatewaysOf = (payments: UserPayments | undefined, rule: typeof PaymentGatewayHelper.isGatewayActive) =>
  Object.values(PaymentGateway).filter((gateway) => rule(payments, gateway));

const isOtherThan = (gateways: Gateways, found: readonly PaymentGateway[]): boolean =>
  found.some((gateway) => ![gateways].flat().includes(gateway));

/**
 * Every named gateway must be found and no other. An empty list therefore matches only when
 * nothing was found.
 */
const isOnly = (gateways: Gateways, found: readonly PaymentGateway[]): boolean =>
  [gateways].flat().every((gateway) => found.includes(gateway)) && !isOtherThan(gateways, found);
