/** What a bank is for within its account. */
export enum StripeConnectBankAccountType {
  Main = 'main',
  Deposit = 'deposit',
  Property = 'property',
}

export enum StripeConnectAccountBankStatus {
  Verified = 'verified',
  Validated = 'validated',
  /** The provider wants to see whose it is. */
  VerificationFailed = 'verification_failed',
  Errored = 'errored',
  New = 'new',
}
