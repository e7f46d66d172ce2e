/*
 * Turns the states of a balance and its owner into texts and colours for the list and its filter.
 * Most maps build on shared ones; the security state has no field of its own and is derived from
 * the user.
 */
import type { FraudStatus } from '@app/core/user/fraud-status';
import { fraudStatusLabels } from '@app/core/user/fraud-status-labels';
import { paymentGatewayEStatus } from '@app/features/payments/api/payment-gateway-labels';
import { stripeConnectAccountEStatus } from '@app/features/payments/api/stripe-connect-account-labels';
import type { EStatusOption } from '@app/ui/display/status/e-status-options';
import { BalanceFraudStatus, BalanceType, type PaymentBalance } from './payment-balance';

export const balanceTypeLabels: Record<BalanceType, string> = {
  [BalanceType.Active]: $localize`Active`,
  [BalanceType.Inactive]: $localize`Inactive`,
  [BalanceType.All]: $localize`All`,
};

export const balanceFraudStatusLabels: Record<BalanceFraudStatus | FraudStatus, string> = {
  ...fraudStatusLabels,
  [BalanceFraudStatus.All]: $localize`All`,
};

/**
 * Covers the statuses of both kinds of account. Where both maps have the same key, the second one
 * wins.
 */
export const paymentAccountEStatus: Record<PaymentBalance['status'], EStatusOption> = {
  ...paymentGatewayEStatus,
  ...stripeConnectAccountEStatus,
};

type SecurityStatus = 'suspended' | 'verified' | 'not_verified';

export const balanceEStatus: Record<SecurityStatus, EStatusOption> = {
  suspended: { text: $localize`Suspended`, color: 'danger' },
  verified: { text: $localize`Verified`, color: 'primary' },
  not_verified: { text: $localize`Not verified`, color: 'inactive' },
};

/**
 * Suspension is checked first: a suspended user with a verification date still counts as
 * suspended. Without a verification, or with one lacking a date, the result is not_verified.
 */
export function securityStatusOf({ is_suspended, verification }: PaymentBalance['user']): SecurityStatus {
  if (is_suspended) return 'suspended';
  return verification?.verified_at ? 'verified' : 'not_verified';
}
