/*
 * Tests a user's role against the given roles, or against all staff roles when none are given.
 */
import { Pipe, type PipeTransform } from '@angular/core';
import type { WithRole } from './user';
import { type UserRole, UserRoleHelper } from './user-role';

/** Back-office staff, or only those of the given roles. */
@Pipe({ name: 'userAdmin' })
export class UserAdminPipe implements PipeTransform {
  transform(user: WithRole | null | undefined, roles?: UserRole | UserRole[]): boolean {
    // An empty list counts as given, so it matches nobody.
    return roles ? [roles].flat().some((role) => role === user?.role) : UserRoleHelper.isAdminRole(user?.role);
  }
}
