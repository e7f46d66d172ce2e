/*
 * Turns raw fields of a user into what staff read in tables: the state of the account, the
 * verification and the role. The first two give null where there is nothing to show, and the
 * account state is also the key into `accountStateEStatus`.
 */
import { UserRole } from '@app/core/user/user-role';
import { teamMemberRoleI18n } from '@app/core/user/user-role-i18n';
import { UserLandlordMode } from '@app/core/user/user-role';
import type { User } from '@app/core/user/user';
import type { EStatusOption } from '@app/ui/display/status/e-status-options';
import { VerificationStatus } from '@app/features/verification/api/verification-status';

type AccountState = 'deleted' | 'deleting' | 'suspended';

/** Accounts that aren't open as usual. */
export const accountStateEStatus: Record<AccountState, EStatusOption> = {
  suspended: { text: $localize`Suspended`, color: 'danger' },
  deleting: { text: $localize`Delete in progress`, color: 'danger' },
  deleted: { text: $localize`Deleted`, color: 'inactive' },
};

export function accountStateOf(user: Pick<User<unknown>, 'delete_started_at' | 'deleted_at' | 'is_suspended'>): AccountState | null {
  // The order ranks the states: with both dates set the answer is 'deleted', and a suspended
  // account whose deletion has begun is 'deleting'.
  if (user.deleted_at) return 'deleted';
  if (user.delete_started_at) return 'deleting';
  return user.is_suspended ? 'suspended' : null;
}

/** Nothing where nobody has begun. */
export const shownVerification = ({ verification }: Pick<User<unknown>, 'verification'>): string | null =>
  verification?.status && verification.status !== VerificationStatus.Unverified ? verification.status : null;

/** As staff tell people apart. */
export function staffRoleLabel({ mode, role }: Pick<User<unknown>, 'mode' | 'role'>): string {
  if (!role) return $localize`No role yet`;
  // The mode counts for landlords alone: a landlord in PM mode is looked up as 'pm', anybody else
  // by role.
  return teamMemberRoleI18n[role === UserRole.Landlord && mode === UserLandlordMode.PM ? 'pm' : role];
}
