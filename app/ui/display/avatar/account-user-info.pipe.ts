import { Pipe, type PipeTransform } from '@angular/core';

export interface AccountUser {
  name?: string | null;
  firstName?: string | null;
  company?: string | null;
  isCompany?: boolean;
}

/** The account under the name it goes by: a company's, else the first name. */
@Pipe({ name: 'accountUserInfo' })
export class AccountUserInfoPipe implements PipeTransform {
  static transform<User extends AccountUser>(user: User): User {
    // Contacts have one name alone.
    return { ...user, name: (user.isCompany && user.company) || (user.firstName ?? user.name) };
  }

  readonly transform = AccountUserInfoPipe.transform;
}
