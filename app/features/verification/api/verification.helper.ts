/*
 * Works out from a user's record and the steps done which verification status to show.
 * VerificationHelper reads the record and picks the list of steps, while VerificationStatusHelper
 * folds the raw status and the is_ready flags into one status. These are static functions without
 * state; isIgnored() also depends on the clock.
 */
import { toDateTime } from '@app/ui/services/dates/date-time';
import type { User } from '@app/core/user/user';
import { UserHelper } from '@app/core/user/user.helper';
import { UserRoleHelper } from '@app/core/user/user-role';
import type { Verification } from './verification';
import { VerificationStatus } from './verification-status';
import { type IdentityStep, VerificationConfig, type VerificationStepData } from './verification-step';

type Status = VerificationStatus | null | undefined;

const { Expired, Ignored, InProgress, NotVerified, Pending, Unverified, Verified } = VerificationStatus;

export class VerificationHelper {
  static getVerification(user: User): Partial<Verification> | null {
    const { role } = user;
    const canBeVerified = UserHelper.isLandlord(user) || UserRoleHelper.isProfessionalRole(role) || UserRoleHelper.isOwnerRole(role);
    // Null stands both for a role that isn't verified and for a user without a verification, so
    // callers can't tell the two apart.
    return (canBeVerified && user.verification) || null;
  }

  static readonly isPending = (status: Status): boolean => status === Pending;
  static readonly isVerified = (status: Status): boolean => status === Verified;
  static readonly isExpired = (status: Status): boolean => status === Expired;

  /**
   * Without an argument this gives the USA list, which has IdNumber besides the default steps.
   */
  static getAvailableSteps(isFromUsa = true): readonly IdentityStep[] {
    return isFromUsa ? VerificationConfig.VERIFICATION_USA_STEPS : VerificationConfig.VERIFICATION_DEFAULT_STEPS;
  }
}

export class VerificationExpiryHelper {
  static readonly isExpired = (status: Status): boolean => status === Expired;
}

type Steps = readonly Pick<VerificationStepData, 'is_ready'>[];

/** What the security settings say of it. */
export class VerificationStatusHelper {
  static isPriceVisible(status: Status): boolean {
    return !status || [Unverified, NotVerified, Expired, InProgress].includes(status);
  }

  static getStatus(status: Status, steps: Steps, ignoreRunning: boolean): VerificationStatus {
    const isStarted = VerificationStatusHelper.isVerificationStarted(steps);
    // A new round counts as running once a step is ready, even over an old result: Expired with
    // one ready step gives InProgress, Expired with none falls through to NotVerified.
    if (status === InProgress || ((!status || status === Expired) && isStarted)) return InProgress;
    // Verified stands without any ready step, but Pending or Declined with none becomes
    // NotVerified. Ignored survives only if ignoreRunning is true and a step is ready.
    if (!status || status === Unverified || (status === Ignored && !ignoreRunning) || (!isStarted && status !== Verified)) {
      return NotVerified;
    }
    return status;
  }

  static isIgnored(until: string | null | undefined): boolean {
    // Compared as text, which orders moments rightly as long as both are ISO strings in UTC with
    // the same precision.
    return !!until && until > toDateTime().toISOString();
  }

  static isVerificationStarted(steps: Steps): boolean {
    return steps.some(({ is_ready }) => is_ready);
  }
}
