import { Pipe, type PipeTransform } from '@angular/core';
import type { User } from './user';
import { UserLandlordMode } from './user-role';

/** Tests the record that it is given: pass the account owner, not a team member. */
@Pipe({ name: 'userPm' })
export class UserPmPipe implements PipeTransform {
  transform(user: Pick<User, 'mode'> | null | undefined): boolean {
    return user?.mode === UserLandlordMode.PM;
  }
}
