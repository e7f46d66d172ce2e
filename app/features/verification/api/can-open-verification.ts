import type { User } from '@app/core/user/user';
import { VerificationStatus } from './verification-status';
import { VerificationHelper, VerificationStatusHelper } from './verification.helper';

/** Team members and tenants prove nothing here. */
export function canOpenVerification(user: User): boolean {
  const verification = VerificationHelper.getVerification(user);
  if (!verification) return false;
  const { ignored_until, is_reset_available, status } = verification;
  if (is_reset_available) return true;
  if (status === VerificationStatus.Ignored) return !VerificationStatusHelper.isIgnored(ignored_until);
  return status !== VerificationStatus.Pending && status !== VerificationStatus.Verified;
}
