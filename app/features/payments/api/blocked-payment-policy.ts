import { FraudStatus } from '@app/core/user/fraud-status';

/** Who may decide who bears the fees: each brand has a rule of its own. */
export enum BlockedPaymentMethodPolicy {
  Allowed = 'allowed',
  AllowedForSafe = 'allowed_for_safe',
  Forbidden = 'forbidden',
}

/** An unknown policy is a careful one. */
export function isEditForbidden(policy: unknown, fraudStatus: FraudStatus | null | undefined): boolean {
  if (policy === BlockedPaymentMethodPolicy.Allowed) return false;
  return policy === BlockedPaymentMethodPolicy.Forbidden || fraudStatus !== FraudStatus.Safe;
}
