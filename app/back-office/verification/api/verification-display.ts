/** The groups of the list, which its address names. Without one it shows whoever waits for a decision. */
export enum VerificationDisplay {
  NewRequests = 'new_requests',
  Pending = 'pending',
  Verified = 'verified',
  Ignored = 'ignored',
  Declined = 'declined',
  Unverified = 'unverified',
  Expired = 'expired',
}

export const verificationDisplayI18n: Record<VerificationDisplay, string> = {
  [VerificationDisplay.NewRequests]: $localize`New requests`,
  [VerificationDisplay.Pending]: $localize`Pending`,
  [VerificationDisplay.Verified]: $localize`Verified`,
  [VerificationDisplay.Ignored]: $localize`Ignored`,
  [VerificationDisplay.Declined]: $localize`Declined`,
  [VerificationDisplay.Unverified]: $localize`Unverified`,
  [VerificationDisplay.Expired]: $localize`Expired`,
};
