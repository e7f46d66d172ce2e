/*
 * True for a user whose role is owner, and false without a user.
 */
import { Pipe, type PipeTransform } from '@angular/core';
import type { WithRole } from './user';
import { UserRoleHelper } from './user-role';

@Pipe({ name: 'userOwner' })
export class UserOwnerPipe implements PipeTransform {
  transform(user: WithRole | null | undefined): boolean {
    return UserRoleHelper.isOwnerRole(user?.role);
  }
}
