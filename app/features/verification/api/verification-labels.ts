/*
 * Gives the statuses and the identity steps their translated texts, and joins text and color of
 * each status into the map that status displays take. The texts are fixed when the module loads,
 * so the translations have to be there before.
 */
import type { EStatusOptions } from '@app/ui/display/status/e-status-options';
import { VerificationStatus } from './verification-status';
import { type IdentityStep, VerificationStep } from './verification-step';

export const verificationStatusI18n: Record<VerificationStatus, string> = {
  [VerificationStatus.Declined]: $localize`Declined`,
  [VerificationStatus.Expired]: $localize`Expired`,
  [VerificationStatus.Ignored]: $localize`Ignored`,
  [VerificationStatus.InProgress]: $localize`In progress`,
  [VerificationStatus.NotVerified]: $localize`Not verified`,
  [VerificationStatus.Pending]: $localize`Pending`,
  [VerificationStatus.Unverified]: $localize`Unverified`,
  [VerificationStatus.Verified]: $localize`Verified`,
};

/**
 * `as const` keeps the exact color names, which would otherwise widen to string.
 */
const colors = {
  [VerificationStatus.Declined]: 'danger',
  [VerificationStatus.Expired]: 'warning',
  [VerificationStatus.Ignored]: 'inactive',
  [VerificationStatus.InProgress]: 'progress',
  [VerificationStatus.NotVerified]: 'frozen',
  [VerificationStatus.Pending]: 'progress',
  [VerificationStatus.Unverified]: 'warning',
  [VerificationStatus.Verified]: 'primary',
} as const;

/**
 * Runs over the enum, so a new status needs an entry in both maps above. Declined becomes { text:
 * 'Declined', color: 'danger' }. The cast is needed because Object.fromEntries knows its keys only
 * as strings.
 */
export const verificationEStatus: EStatusOptions<VerificationStatus> = Object.fromEntries(
  Object.values(VerificationStatus).map((status) => [status, { text: verificationStatusI18n[status], color: colors[status] }]),
) as EStatusOptions<VerificationStatus>;

/** In short, by step. */
export const identityCategories: Record<IdentityStep, string> = {
  [VerificationStep.Document]: $localize`Document`,
  [VerificationStep.Address]: $localize`Address`,
  [VerificationStep.IdNumber]: $localize`ID number`,
  [VerificationStep.Phone]: $localize`Phone`,
};
