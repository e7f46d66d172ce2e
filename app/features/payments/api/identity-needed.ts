import type { User } from '@app/core/user/user';
import { VerificationStatus } from '@app/features/verification/api/verification-status';

/** Money is paid out to nobody whose identity isn't known: what the account owner can do about it. */
export const identityNeeded = ({ verification }: User): string =>
  verification?.status === VerificationStatus.Pending
    ? $localize`Your identity verification is under review. Once it is approved, you can get paid online.`
    : $localize`Identity Verification is required to access this feature. Please verify your account.`;
/** Where it is verified. */
export const IDENTITY_STATE = 'gen2account_settings.security';
