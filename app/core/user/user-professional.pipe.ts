/*
 * True for a user whose role is professional, and false without a user.
 */
import { Pipe, type PipeTransform } from '@angular/core';
import type { WithRole } from './user';
import { UserRoleHelper } from './user-role';

@Pipe({ name: 'userProfessional' })
export class UserProfessionalPipe implements PipeTransform {
  transform(user: WithRole | null | undefined): boolean {
    return UserRoleHelper.isProfessionalRole(user?.role);
  }
}
