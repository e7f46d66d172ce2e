/** Where a user stands with next-day bank payments. */
export enum FasterPaymentStatus {
  Disabled = 'disabled',
  Requested = 'requested',
  /** Approved: the user may accept the terms now. */
  Pending = 'pending',
  Enabled = 'enabled',
  Deactivated = 'deactivated',
  Declined = 'declined',
}

/** Why it can't be asked for, or turned on. */
export enum FasterPaymentCode {
  UserSuspended = 'n_d_p::errors.policy.user_suspended',
  UserNotSafe = 'n_d_p::errors.policy.user_not_fraud_safe',
  NoActivePayments = 'n_d_p::errors.policy.no_active_payments',
  NotImplemented = 'n_d_p::errors.policy.not_implemented',
  UserWithoutPayouts = 'n_d_p::errors.policy.user_without_payouts',
  UserWithout2fa = 'user::user_without_2fa',
}
