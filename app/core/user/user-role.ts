/** Roles as requests and answers name them. A landlord is "admin" there, and a landlord's team member "landlord_admin". */
export enum UserRole {
  Landlord = 'admin',
  LandlordAdmin = 'landlord_admin',
  Tenant = 'tenant',
  Owner = 'owner',
  Professional = 'professional',
  Super = 'super',
  Support = 'support',
  Sale = 'sale',
  Developer = 'developer',
  Devops = 'devops',
  Marketing = 'marketing',
  QA = 'qa',
  Legal = 'legal',
}

/**
 * A role that isn't listed here counts as a `StaffRole`, and the tables keyed by that type then
 * demand an entry for it.
 */
type CustomerRole = UserRole.Landlord | UserRole.LandlordAdmin | UserRole.Tenant | UserRole.Owner | UserRole.Professional;

/** The roles of those who work for the service. What each may do stands in `staff-permissions.ts`. */
export type StaffRole = Exclude<UserRole, CustomerRole>;

/** What a landlord's contact is to the landlord. */
export enum UserClientRole {
  /**
   * The one value here that is no `UserRole`; `fromClient` turns it into a landlord.
   */
  Client = 'client',
  Tenant = 'tenant',
  Professional = 'professional',
  Owner = 'owner',
}

/**
 * Tells two kinds of landlord apart whose role is the same: a property manager is "admin" with
 * mode 2.
 */
export enum UserLandlordMode {
  Landlord = 1,
  PM = 2,
}

/**
 * Wider than `UserRole`, so that the role of an absent user or an unknown text can be tested
 * without a cast.
 */
type Role = string | undefined;

/**
 * A record instead of a list, so that the compiler demands every staff role. Only the keys are
 * read, by `isAdminRole`.
 */
const staffRoles: Record<StaffRole, true> = {
  [UserRole.Super]: true,
  [UserRole.Marketing]: true,
  [UserRole.Sale]: true,
  [UserRole.Support]: true,
  [UserRole.Devops]: true,
  [UserRole.Developer]: true,
  [UserRole.QA]: true,
  [UserRole.Legal]: true,
};

/**
 * Keyed by what the contact is to the landlord, with the contact's own role in the system as the
 * value.
 */
const clientRoles: Record<UserClientRole, UserRole> = {
  [UserClientRole.Client]: UserRole.Landlord,
  [UserClientRole.Tenant]: UserRole.Tenant,
  [UserClientRole.Owner]: UserRole.Owner,
  [UserClientRole.Professional]: UserRole.Professional,
};

/**
 * Answers questions about a role from its text alone, without looking at the landlord's mode. The
 * tests are arrow functions that don't use `this`, so they can be passed on as callbacks.
 */
export class UserRoleHelper {
  static readonly isTenantRole = (role: Role) => role === UserRole.Tenant;
  static readonly isLandlordRole = (role: Role) => role === UserRole.Landlord;
  static readonly isLandlordAdminRole = (role: Role) => role === UserRole.LandlordAdmin;
  static readonly isProfessionalRole = (role: Role) => role === UserRole.Professional;
  static readonly isOwnerRole = (role: Role) => role === UserRole.Owner;
  static readonly isSuperRole = (role: Role) => role === UserRole.Super;
  static readonly isSupportRole = (role: Role) => role === UserRole.Support;
  static readonly isSaleRole = (role: Role) => role === UserRole.Sale;
  static readonly isLegalRole = (role: Role) => role === UserRole.Legal;
  static readonly isMarketingRole = (role: Role) => role === UserRole.Marketing;
  static readonly isDevOpsRole = (role: Role) => role === UserRole.Devops;
  static readonly isQaRole = (role: Role) => role === UserRole.QA;
  static readonly isDeveloperRole = (role: Role) => role === UserRole.Developer;

  static readonly isLandlordStackRole = (role: Role) => role === UserRole.Landlord || role === UserRole.LandlordAdmin;
  /**
   * Means staff, not the role whose value is "admin": that one is a landlord and gives false.
   * `Object.hasOwn` keeps inherited names such as "toString" from counting as roles.
   */
  static readonly isAdminRole = (role: Role) => !!role && Object.hasOwn(staffRoles, role);
  /**
   * The five customer roles. No role at all is neither a customer's nor staff, so both tests give
   * false for it.
   */
  static readonly isUserRole = (role: Role) =>
    UserRoleHelper.isLandlordStackRole(role) || role === UserRole.Tenant || role === UserRole.Professional || role === UserRole.Owner;

  /**
   * "client" gives "admin" and "tenant" stays "tenant"; "super", which no contact can be, gives
   * undefined, as does a missing role.
   */
  static fromClient(role: string | undefined): UserRole | undefined {
    return UserRoleHelper.isUserClientRole(role) ? clientRoles[role] : undefined;
  }

  /**
   * Narrows the type too, which lets `fromClient` look the role up without a cast.
   */
  static isUserClientRole(role: string | undefined): role is UserClientRole {
    return !!role && Object.hasOwn(clientRoles, role);
  }
}
