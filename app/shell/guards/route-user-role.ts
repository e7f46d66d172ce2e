import type { UserRole } from '@app/core/user/user-role';

/** Stands in a state's data, for `UserRoleGuard`. */
export class RouteUserRole {
  constructor(readonly role: UserRole | UserRole[]) {}
}
