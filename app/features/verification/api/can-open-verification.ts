import { FeatureFlagService } from '@app/core/flags/feature-flag.service';
import { FeatureFlagKey } from '@app/back-office/system/api/feature-flag-key';
import type { User } from '@app/core/user/user';
import { UserRoleHelper } from '@app/core/user/user-role';
import { ProvettaHelper } from '../provetta/api/provetta-status.helper';
import { VerificationStatus } from './verification-status';
import { VerificationHelper, VerificationStatusHelper } from './verification.helper';

/** Whether the paid programme is offered to them: to service pros in the USA. */
export const hasProgramme = (user: User): boolean =>
  UserRoleHelper.isProfessionalRole(user.role) &&
  ProvettaHelper.isActive(user) &&
  !!FeatureFlagService.getFeatureFlags(user.package_options)[FeatureFlagKey.Provetta];

/** Not while it waits for staff, nor once it is passed: whoever has to prove their identity anew meanwhile proves that alone. */
export function canRequestProgramme(user: User): boolean {
  const status = ProvettaHelper.getProvetta(user)?.status;
  return hasProgramme(user) && (!status || ProvettaHelper.canSentProvetta(status));
}

/** Team members and tenants prove nothing here. */
export function canOpenVerification(user: User): boolean {
  const verification = VerificationHelper.getVerification(user);
  if (!verification) return false;
  const { ignored_until, is_reset_available, status } = verification;
  if (is_reset_available) return true;
  if (status === VerificationStatus.Ignored) return !VerificationStatusHelper.isIgnored(ignored_until);
  return status === VerificationStatus.Verified ? canRequestProgramme(user) : status !== VerificationStatus.Pending;
}
