import type { AvatarRecord } from '@app/core/model/avatar-record';
import { UserRole, UserRoleHelper } from '@app/core/user/user-role';

/** Somebody who works for the service. */
export interface StaffAccount {
  id: number;
  role: UserRole;
  name: string;
  email: string;
  firstName: string;
  lastName: string;
  avatar: AvatarRecord['attributes'] | null;
  /** Once the account is closed. */
  deleted_at: string | null;
}

export const staffRoles = Object.values(UserRole).filter(UserRoleHelper.isAdminRole);

/** Other organizations have neither of their own. */
const mainOnly: readonly UserRole[] = [UserRole.Devops, UserRole.Legal];

export const hasStaff = (isMain: boolean, role: UserRole): boolean => isMain || !mainOnly.includes(role);

/** Who sees, adds and removes the accounts of a role. Client and host ask the same. */
export const mayKeepStaff = (role: UserRole | undefined, kept: UserRole | undefined): boolean =>
  UserRoleHelper.isAdminRole(kept) && (role === UserRole.Super || (role === UserRole.Devops && kept === UserRole.Marketing));
