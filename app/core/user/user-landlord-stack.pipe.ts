/*
 * True for a landlord and for a landlord's team member alike, and false without a user.
 */
import { Pipe, type PipeTransform } from '@angular/core';
import type { WithRole } from './user';
import { UserRoleHelper } from './user-role';

@Pipe({ name: 'userLandlordStack' })
export class UserLandlordStackPipe implements PipeTransform {
  transform(user: WithRole | null | undefined): boolean {
    return UserRoleHelper.isLandlordStackRole(user?.role);
  }
}
