/*
 * Builds the role labels for several audiences out of shared tables. Customers see one name for
 * all staff, while the back office gets the separate names laid over that. Two injection tokens
 * give out the customers' labels, full and short, unless a provider replaces them. The texts are
 * localized as the module loads, so translations loaded at run time have to be there before it is
 * imported.
 */
import { InjectionToken } from '@angular/core';
import { type StaffRole, UserClientRole, UserRole, UserRoleHelper } from './user-role';

/** By role, and by "pm" for a landlord in property-manager mode. */
export type UserRoleLabels = Record<UserRole | 'pm', string>;

/** The back office tells its own roles apart. */
const staffLabels: Record<StaffRole, string> = {
  [UserRole.Super]: $localize`Super`,
  [UserRole.Support]: $localize`Support`,
  [UserRole.Sale]: 'Sale',
  [UserRole.Developer]: $localize`Developer`,
  [UserRole.Devops]: 'Devops',
  [UserRole.Marketing]: $localize`Marketing`,
  [UserRole.QA]: 'QA',
  [UserRole.Legal]: 'Legal',
};

/** To customers all staff are the same. */
const support = Object.fromEntries(Object.keys(staffLabels).map((role) => [role, staffLabels.support])) as typeof staffLabels;

/**
 * A customer role without a label doesn't compile here; a staff role without one doesn't compile
 * in `staffLabels`.
 */
const userRoleI18n: UserRoleLabels = {
  ...support,
  pm: $localize`Property Manager`,
  [UserRole.Professional]: $localize`Service Pro`,
  [UserRole.Tenant]: $localize`Tenant`,
  [UserRole.Owner]: $localize`Owner`,
  [UserRole.Landlord]: $localize`Landlord`,
  [UserRole.LandlordAdmin]: $localize`Sub-Admin`,
};

/**
 * The part between colons is a note for translators, so "PM" and "SP" are what is shown.
 */
const shortLabels = {
  pm: $localize`:Property Manager|:PM`,
  [UserRole.Professional]: $localize`:Service Pro|:SP`,
  [UserRole.LandlordAdmin]: $localize`Sub-Admin`,
};

export const USER_ROLE_I18N = new InjectionToken<UserRoleLabels>('USER_ROLE_I18N', {
  providedIn: 'root',
  factory: () => userRoleI18n,
});

export const USER_ROLE_SHORT_I18N = new InjectionToken<UserRoleLabels>('USER_ROLE_SHORT_I18N', {
  providedIn: 'root',
  // The short labels come last to replace the full ones; a role without a short label, such as a
  // tenant, keeps its full one.
  factory: () => ({ ...userRoleI18n, ...shortLabels }),
});

/** The names of the roles that customers have. */
export const userRoleLabelsI18n = Object.fromEntries(
  Object.entries(userRoleI18n).filter(([role]) => UserRoleHelper.isUserRole(role)),
) as Record<string, string>;

/**
 * Goes through the matching user role: "client" becomes "admin" and so reads "Landlord". The
 * lookup can't miss, as the roles come from the enum itself.
 */
export const userClientRoleI18n = Object.fromEntries(
  Object.values(UserClientRole).map((role) => [role, userRoleI18n[UserRoleHelper.fromClient(role)!]]),
) as Record<UserClientRole, string>;

/**
 * The order matters: `staffLabels` has to follow, or every staff role would still read "Support".
 */
export const adminUserRoleI18n: UserRoleLabels = {
  ...userRoleI18n,
  ...staffLabels,
  [UserRole.LandlordAdmin]: $localize`Landlord Admin`,
};

/**
 * Differs from the table above in the team member's label alone.
 */
export const teamMemberRoleI18n: UserRoleLabels = { ...adminUserRoleI18n, [UserRole.LandlordAdmin]: $localize`Team member` };

/** For role filters: "all" is the value of no filter. */
export const userRolePluralI18n = {
  [UserRole.Landlord]: $localize`Landlords`,
  [UserRole.LandlordAdmin]: $localize`Landlords`,
  [UserRole.Tenant]: $localize`Tenants`,
  [UserRole.Owner]: $localize`Owners`,
  [UserRole.Professional]: $localize`Service Pros`,
  all: $localize`All`,
};
