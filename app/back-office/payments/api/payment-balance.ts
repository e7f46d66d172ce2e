import type { FraudStatus } from '@app/core/user/fraud-status';
import type { UserAttributes } from '@app/core/user/user';
import type { PaymentGatewayStatus } from '@app/features/payments/api/payment-gateway-status';
import type { StripeConnectAccountStatus } from '@app/features/payments/api/stripe-connect-account-status';

/** Whether an account takes payments. */
export enum BalanceType {
  Active = 'active',
  Inactive = 'inactive',
  All = 'all',
}

/** Beside those of `FraudStatus`. */
export enum BalanceFraudStatus {
  All = 'all',
}

/** What the payment provider holds for a user and hasn't paid out yet. */
export interface PaymentBalance {
  status: PaymentGatewayStatus | StripeConnectAccountStatus;
  user: { id: number; name: string; email: string; fraud_status: FraudStatus | null } & Pick<
    UserAttributes,
    'role' | 'mode' | 'is_suspended' | 'organization' | 'verification'
  >;
  /** Nothing where payments go straight to the user's own account. */
  balance: number | null;
  currency: string;
}
