/*
 * Tells a template whether the user is a landlord's team member; without a user it is false.
 */
import { Pipe, type PipeTransform } from '@angular/core';
import type { WithRole } from './user';
import { UserRoleHelper } from './user-role';

@Pipe({ name: 'userLandlordAdmin' })
export class UserLandlordAdminPipe implements PipeTransform {
  transform(user: WithRole | null | undefined): boolean {
    return UserRoleHelper.isLandlordAdminRole(user?.role);
  }
}
