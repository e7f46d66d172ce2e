import type { User, WithRole } from './user';
import { UserLandlordMode, UserRoleHelper } from './user-role';

/** Questions about any user record; `UserService` answers them for the current user. */
export class UserHelper {
  static readonly isUser = ({ role }: WithRole) => UserRoleHelper.isUserRole(role);
  static readonly isAdmin = ({ role }: WithRole) => UserRoleHelper.isAdminRole(role);
  static readonly isTenant = ({ role }: WithRole) => UserRoleHelper.isTenantRole(role);
  static readonly isLandlord = ({ role }: WithRole) => UserRoleHelper.isLandlordRole(role);
  static readonly isLandlordAdmin = ({ role }: WithRole) => UserRoleHelper.isLandlordAdminRole(role);
  static readonly isLandlordStack = ({ role }: WithRole) => UserRoleHelper.isLandlordStackRole(role);

  static isSignedIn(user: User | null | undefined): user is User {
    return !!user && Object.keys(user).length > 0;
  }

  /** Settings, payments, verification and working mode are those of the account owner. */
  static masterOrSelf(user: User): User {
    return (UserHelper.isLandlordAdmin(user) && user.master) || user;
  }

  static isPM(user: User): boolean {
    return UserHelper.masterOrSelf(user).mode === UserLandlordMode.PM;
  }
}
