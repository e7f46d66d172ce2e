/*
 * Works out where each person's verification stands in the staff list. For one user, caseOf joins
 * the identity record with the programme of a Professional and puts each into a display group.
 * casesFor does so for all users the caller may see, and waits tells which of them need a
 * decision. The judged table separates first requests from repeated ones: a decision on an
 * identity adds a row, and caseOf looks for it.
 */
import { VerificationPermission } from '@app/back-office/shell/api/staff-permissions';
import type { VerifiedPerson } from '@app/back-office/verification/api/staff-verification';
import { VerificationDisplay as Display } from '@app/back-office/verification/api/verification-display';
import { CounterType } from '@app/core/counters/counter-type';
import { UserRole } from '@app/core/user/user-role';
import { VerificationStatus } from '@app/features/verification/api/verification-status';
import { VerificationType } from '@app/features/verification/api/verification-type';
import { ProvettaStatus } from '@app/features/verification/provetta/api/provetta-status';
import { ProvettaHelper } from '@app/features/verification/provetta/api/provetta-status.helper';
import type { Call } from '../../core/call';
import { counters, goesWith, table } from '../../core/feature';
import type { Row } from '../../core/store';
import { fullName, userTable } from '../../core/user';
import { type Account, users } from '../accounts/users';
import { isListed } from '../staff-users/access';
import { verificationOf, verifications } from '../verification/records';

/** Somebody has judged this person before. */
interface JudgedRow extends Row {
  readonly user_id: number;
}

/**
 * The presence of a row is all that counts, so several rows for one user mean the same as one.
 */
export const judged = table<JudgedRow>('identity_judged');
export const judgedOfUser = goesWith(userTable, judged, 'user_id');

const { Landlord, Owner, Professional } = UserRole;
/**
 * The element type includes undefined so that includes accepts a user without a role, who then
 * simply doesn't match.
 */
const roles: readonly (UserRole | undefined)[] = [Landlord, Owner, Professional];

/**
 * Pending and Unverified are left out because caseOf needs more than the status to place them.
 */
const identityGroups: Partial<Record<VerificationStatus, Display>> = {
  [VerificationStatus.Verified]: Display.Verified,
  [VerificationStatus.Ignored]: Display.Ignored,
  [VerificationStatus.Declined]: Display.Declined,
  [VerificationStatus.Expired]: Display.Expired,
};

/**
 * A status not named here gives no group, so the programme then neither shows under a heading nor
 * counts as waiting.
 */
const programmeGroups: Partial<Record<ProvettaStatus, Display>> = {
  [ProvettaStatus.Requested]: Display.NewRequests,
  [ProvettaStatus.ReportOrdered]: Display.Pending,
  [ProvettaStatus.LicenseUpdated]: Display.Pending,
  [ProvettaStatus.Verified]: Display.Verified,
  [ProvettaStatus.Declined]: Display.Declined,
  [ProvettaStatus.LicenseDeclined]: Display.Declined,
  [ProvettaStatus.Expired]: Display.Expired,
  [ProvettaStatus.LicenseExpired]: Display.Expired,
};

export interface Case {
  user: Account;
  status: VerificationStatus;
  type: VerificationType;
  programme: ProvettaStatus | null;
  requested_at: string | null;
  /** Where it stands in the list. A service pro may have two things to be judged. */
  groups: (Display | undefined)[];
}

export function caseOf(call: Call, user: Account, type?: string): Case {
  const verification = verificationOf(call, user);
  const { status, unverified_at } = verification;
  // For any other role the programme is ignored, even if the account has one.
  const hasProgramme = user.role === Professional && !!user.provetta && ProvettaHelper.isShowStatus(user.provetta.status);
  const programme = hasProgramme ? user.provetta!.status : null;
  const identity = () => {
    // Somebody who was never verified gets no group; only a recorded unverified_at puts them under
    // Unverified.
    if (status === VerificationStatus.Unverified) return unverified_at ? Display.Unverified : undefined;
    if (status !== VerificationStatus.Pending) return identityGroups[status];
    return call.store.by(judged, 'user_id', user.id).length ? Display.Pending : Display.NewRequests;
  };
  const isOther = !!type && type !== 'all' && type !== verification.type;
  // requested_at is the later of the two dates: they are sorted as text, empty ones are dropped,
  // and null remains if there is none. In groups the identity comes first and the programme
  // second, with undefined holding a place. Asked for Provetta, a pro whose own type differs and
  // whose report is ordered gets [undefined, Pending].
  return {
    user,
    status,
    type: verification.type,
    programme,
    requested_at: [verification.requested_at, programme && user.provetta?.requested_at].filter(Boolean).sort().at(-1) ?? null,
    groups: [
      isOther ? undefined : identity(),
      programme && (!type || type === 'all' || type === VerificationType.Provetta) ? programmeGroups[programme] : undefined,
    ],
  };
}

export const waits = ({ groups }: Case): boolean => groups.some((group) => group === Display.NewRequests || group === Display.Pending);

export function casesFor(call: Call, type?: string): Case[] {
  const isOurs = isListed(call);
  return call.store
    .all(users)
    .filter((user) => roles.includes(user.role) && !user.is_deleted && isOurs(user))
    .map((user) => caseOf(call, user, type));
}

/**
 * People are counted, not groups: a service pro waiting for both decisions adds one. Roles without
 * the view permission get 0.
 */
export const verificationCounters = counters([users, verifications], {
  [CounterType.NewVerification]: (call) => (VerificationPermission.view(call.me.role) ? casesFor(call).filter(waits).length : 0),
});

/**
 * The role is asserted, which holds for users from casesFor, as that lets only three roles
 * through. Any other caller must pass an account that has a role.
 */
export const tellPerson = (user: Account): VerifiedPerson => ({
  id: user.id,
  role: user.role!,
  mode: user.mode,
  name: fullName(user),
  email: user.email,
  organization: user.organization,
  fraud_status: user.fraud_status ?? null,
});
