/*
 * Names a landlord's mode with the labels of roles: "pm" for property managers, and the landlord's
 * for any other value.
 */
import { Pipe, type PipeTransform, inject } from '@angular/core';
import { UserLandlordMode, UserRole } from './user-role';
import { USER_ROLE_I18N } from './user-role-i18n';

@Pipe({ name: 'userLandlordModeI18n' })
export class UserLandlordModeI18nPipe implements PipeTransform {
  private readonly labels = inject(USER_ROLE_I18N);

  transform(mode: UserLandlordMode): string {
    return this.labels[mode === UserLandlordMode.PM ? 'pm' : UserRole.Landlord];
  }
}
