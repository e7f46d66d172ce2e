/*
 * True for a landlord alone, not for the landlord's team members, and false without a user.
 */
import { Pipe, type PipeTransform } from '@angular/core';
import type { WithRole } from './user';
import { UserRoleHelper } from './user-role';

@Pipe({ name: 'userLandlord' })
export class UserLandlordPipe implements PipeTransform {
  transform(user: WithRole | null | undefined): boolean {
    return UserRoleHelper.isLandlordRole(user?.role);
  }
}
