/*
 * Names a user's role in full or in short from two injected tables of labels. In both,
 * property-manager mode goes before the role, and a missing role gives an empty text.
 */
import { Injectable, inject } from '@angular/core';
import type { User } from './user';
import { UserLandlordMode, UserRoleHelper } from './user-role';
import { USER_ROLE_I18N, USER_ROLE_SHORT_I18N } from './user-role-i18n';

type RoleAndMode = Pick<User, 'role' | 'mode'>;

@Injectable({ providedIn: 'root' })
export class UserI18nService {
  private readonly labels = inject(USER_ROLE_I18N);
  private readonly shortLabels = inject(USER_ROLE_SHORT_I18N);

  getUserRoleI18n({ role, mode }: RoleAndMode): string {
    if (mode === UserLandlordMode.PM) return this.labels.pm;
    return role ? this.labels[role] : '';
  }

  /** In lower case, for use within a sentence. */
  getShortUserRoleI18n({ role, mode }: RoleAndMode): string {
    if (mode === UserLandlordMode.PM) return this.shortLabels.pm.toLowerCase();
    const label = (role && this.shortLabels[role]) ?? '';
    // A professional's label keeps its capitals, as "SP" would be misread as "sp"; "Landlord"
    // becomes "landlord".
    return UserRoleHelper.isProfessionalRole(role) ? label : label.toLowerCase();
  }
}
