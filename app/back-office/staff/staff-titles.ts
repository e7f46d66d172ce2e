/*
 * Makes the page titles from the translated role label; :role: names the placeholder for the
 * translators.
 */
import type { UserRole } from '@app/core/user/user-role';
import { adminUserRoleI18n } from '@app/core/user/user-role-i18n';

export const staffTitle = (role: UserRole): string => $localize`${adminUserRoleI18n[role]}:role: accounts`;
export const addStaffTitle = (role: UserRole): string => $localize`Add ${adminUserRoleI18n[role]}:role: account`;
