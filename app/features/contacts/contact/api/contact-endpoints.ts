/*
 * Builds the host's paths for lists of contacts, single contacts and connections. Lists share one
 * path for all roles, while a single contact is reached through the segment of its role: tenant 7
 * is at /landlord/tenants/7, and its archive is at /landlord/tenants/7/archive.
 */
import { UserClientRole, UserRole } from '@app/core/user/user-role';

type Id = number | string;

export class ContactEndpoints {
  static readonly TYPE = 'userClient';
  static readonly RULES = 'contact_rules';
  static readonly META = 'contact_meta';
  static readonly ENDPOINT = '/contacts';
  static readonly ITEM = (id: Id) => `${ContactEndpoints.ENDPOINT}/${id}`;
}

/** The path segment of each role below "/landlord". */
export const contactRoleSegment = {
  [UserRole.Landlord]: 'landlords',
  [UserRole.LandlordAdmin]: 'landlords',
  [UserClientRole.Tenant]: 'tenants',
  [UserClientRole.Owner]: 'owners',
  [UserClientRole.Professional]: 'professionals',
  [UserClientRole.Client]: 'contacts',
} as const;

/**
 * Derived from the keys above, so a role without a segment there is refused by the compiler.
 */
export type ContactRole = keyof typeof contactRoleSegment;

export class ContactItemEndpoints {
  static readonly ITEM = (role: ContactRole, id: Id) => `/landlord/${contactRoleSegment[role]}/${id}`;
  static readonly ARCHIVE = (role: ContactRole, id: Id) => `${ContactItemEndpoints.ITEM(role, id)}/archive`;
}

export class ConnectionEndpoints {
  static readonly REQUEST = '/landlord/connections/request';
  static readonly ITEM = (id: Id) => `/landlord/connections/${id}`;
}
