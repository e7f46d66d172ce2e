/*
 * Answers questions about a payments record, which maps each gateway to its entry with flags,
 * status and currencies. All members are static and keep no state; a missing record, map or entry
 * reads as "no" instead of throwing, except that missing blocked methods restrict nothing. Most
 * rules look at one flag, and the later methods combine them.
 */
import type { GatewayPayments, UserPayments } from '@app/core/user/user';
import { BlockedPaymentMethodHelper, type BlockedPayments } from './blocked-payment-method.helper';
import { PaymentGateway } from './payment-gateway';
import { PaymentGatewayStatus } from './payment-gateway-status';

type Payments = UserPayments | null | undefined;

/** Rules over the payments record of an account or a contact. */
export class PaymentGatewayHelper {
  /**
   * Stripe takes cards but no bank payments, and Stripe Product is in neither list.
   */
  static readonly bankPaymentGateways = [PaymentGateway.StripeConnect];
  static readonly cardPaymentGateways = [PaymentGateway.StripeConnect, PaymentGateway.Stripe];

  static readonly hasBankPayments = (gateway: PaymentGateway) => PaymentGatewayHelper.bankPaymentGateways.includes(gateway);
  static readonly hasCardPayments = (gateway: PaymentGateway) => PaymentGatewayHelper.cardPaymentGateways.includes(gateway);

  /**
   * These functions use `entriesOf`, declared below the class. That works because it is read when
   * they are called, not while the class is set up; calling one in a static initializer would
   * throw.
   */
  static readonly getAllowedGateways = (payments: Payments) => entriesOf(payments).filter(({ is_allowed }) => is_allowed);
  static readonly getActiveGateways = (payments: Payments) => entriesOf(payments).filter(({ is_active }) => is_active);
  static readonly getAllowPayApplicationGateways = (payments: Payments) =>
    entriesOf(payments).filter(({ allow_pay_application }) => allow_pay_application);

  static readonly hasAllowedPayment = (payments: Payments) => PaymentGatewayHelper.getAllowedGateways(payments).length > 0;
  /**
   * Any active gateway will do, whatever its currencies; `getPaymentGateways` asks for the
   * currency too.
   */
  static readonly hasActivePayment = (payments: Payments) => PaymentGatewayHelper.getActiveGateways(payments).length > 0;

  static readonly isGatewayEnabled = (payments: Payments, gateway: PaymentGateway) => !!payments?.gateway?.[gateway]?.enabled;
  static readonly isGatewayAllowed = (payments: Payments, gateway: PaymentGateway) => !!payments?.gateway?.[gateway]?.is_allowed;
  static readonly isGatewayActive = (payments: Payments, gateway: PaymentGateway) => !!payments?.gateway?.[gateway]?.is_active;
  static readonly getGatewayStatus = (payments: Payments, gateway: PaymentGateway) => payments?.gateway?.[gateway]?.status;

  /**
   * A deactivated gateway still counts as set up, unlike one that is disabled or not allowed. No
   * status means not set up.
   */
  static isGatewaySetUp(status: string | undefined): boolean {
    return status === PaymentGatewayStatus.Active || status === PaymentGatewayStatus.Deactivated;
  }

  static isPaymentCurrencyAvailable(payments: Payments, currency: string, gateway: PaymentGateway): boolean {
    return !!payments?.gateway?.[gateway]?.currencies?.includes(currency);
  }

  /** Those that take the currency now, in the order of the record. */
  static getPaymentGateways(payments: Payments, currency: string): PaymentGateway[] {
    return keysOf(payments).filter(
      (gateway) =>
        PaymentGatewayHelper.isGatewayActive(payments, gateway) &&
        PaymentGatewayHelper.isPaymentCurrencyAvailable(payments, currency, gateway),
    );
  }

  /** A missing record of blocked methods restricts nothing. */
  static hasUserAvailablePaymentOption(payments: Payments, blocked: BlockedPayments | null | undefined): boolean {
    // An empty record isn't a missing one: it goes on to the check below, where at least one
    // gateway must be active.
    if (!blocked) return true;
    // One gateway that is active and not blocked is enough.
    return keysOf(payments).some(
      (gateway) => PaymentGatewayHelper.isGatewayActive(payments, gateway) && BlockedPaymentMethodHelper.isAllowed(blocked, gateway),
    );
  }
}

/**
 * Keys may belong to empty entries; callers here check `isGatewayActive`, which rejects those.
 */
const keysOf = (payments: Payments) => Object.keys(payments?.gateway ?? {}) as PaymentGateway[];

/**
 * Empty entries are removed, since the filters above destructure them and would throw on null.
 */
const entriesOf = (payments: Payments) => Object.values(payments?.gateway ?? {}).filter((entry): entry is GatewayPayments => !!entry);
