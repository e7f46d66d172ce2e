/**
 * String values of a verification's status; NotVerified and Unverified are separate members.
 */
export enum VerificationStatus {
  Declined = 'declined',
  Expired = 'expired',
  Ignored = 'ignored',
  InProgress = 'in_progress',
  NotVerified = 'not_verified',
  Pending = 'pending',
  Unverified = 'unverified',
  Verified = 'verified',
}
