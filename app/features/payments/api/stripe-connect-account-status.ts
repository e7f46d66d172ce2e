/** Where an account with the payment provider stands, as the provider tells it. */
export enum StripeConnectAccountStatus {
  /** Takes payments, while something is still to be provided. */
  Enabled = 'enabled',
  /** Nobody has submitted it yet. */
  Unverified = 'unverified',
  Verified = 'verified',
  Pending = 'pending',
  Rejected = 'rejected',
}

export const isActiveAccountStatus = (status: string | undefined): boolean =>
  status === StripeConnectAccountStatus.Verified || status === StripeConnectAccountStatus.Enabled;
