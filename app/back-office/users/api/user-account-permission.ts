import { UserRole } from '@app/core/user/user-role';

const { Super, Support, Devops, Developer, QA, Sale } = UserRole;

type Role = UserRole | undefined;

const oneOf =
  (...roles: UserRole[]) =>
  (role: Role): boolean =>
    !!role && roles.includes(role);

/** What staff may do with a user's account. The host asks the same. */
export class UserAccountPermission {
  /** The address to sign in with, the VIP mark and the links. */
  static readonly hasSettingsPermission = oneOf(Super, Support, Sale);
  /** To end an account, and to bring it back. */
  static readonly hasDeletePermission = oneOf(Super, Support, Devops, QA, Sale);
  static readonly hasLoginAsUserPermission = oneOf(Super, Support, Devops, Developer, QA, Sale);
  static readonly hasSessionsPermission = oneOf(Super, Devops, Support, Sale);
}
