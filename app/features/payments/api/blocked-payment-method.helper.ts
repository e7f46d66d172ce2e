import type { UserClientRole } from '@app/core/user/user-role';
import { PaymentGateway } from './payment-gateway';
import type { PaymentSourceType } from './payment-source-type';

/** With what a payer may not pay a receiver. A missing entry blocks nothing. */
export interface BlockedPayments {
  [PaymentGateway.StripeConnect]?: Partial<Record<PaymentSourceType, boolean>> | null;
  [PaymentGateway.Stripe]?: unknown;
  [PaymentGateway.StripeProduct]?: unknown;
}

/** The payers of these roles have defaults. */
export type PayerRole = UserClientRole.Tenant | UserClientRole.Owner;

export type BlockedByRole = Partial<Record<PayerRole, BlockedPayments>>;

declare module '@app/core/user/user' {
  interface AccountingSettings {
    /** With what payers may not pay who have no settings of their own. */
    blocked_payments?: BlockedByRole;
  }
}

/** Whom a change of the defaults reaches. */
export enum BlockedPaymentGroup {
  All = 'all',
  /** Those without settings of their own, and new ones. */
  Unset = 'unset',
}

type Blocked = BlockedPayments | null | undefined;

export class BlockedPaymentMethodHelper {
  /** Some way to pay through the gateway is left. */
  static isAllowed(blocked: Blocked, gateway: PaymentGateway): boolean {
    if (gateway !== PaymentGateway.StripeConnect) return !blocked?.[gateway];
    const { card, bank_account } = blocked?.[gateway] ?? {};
    return !card || !bank_account;
  }

  /** Every way to pay through the gateway is left. */
  static isAllowedAll(blocked: Blocked, gateway: PaymentGateway): boolean {
    if (gateway !== PaymentGateway.StripeConnect) return !blocked?.[gateway];
    const { card, bank_account } = blocked?.[gateway] ?? {};
    return !card && !bank_account;
  }

  static isBlocked(blocked: Blocked, gateway: PaymentGateway): boolean {
    return !BlockedPaymentMethodHelper.isAllowed(blocked, gateway);
  }

  static isBlockedStripeConnectPaymentOption(blocked: Blocked, source: PaymentSourceType): boolean {
    return !!blocked?.[PaymentGateway.StripeConnect]?.[source];
  }
}
