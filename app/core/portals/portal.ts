import { UserRoleHelper } from '../user/user-role';

export type Portal = 'landlord' | 'tenant' | 'owner' | 'professional' | 'staff';

/** What a feature brings to the portal of each role; "everyone" holds for all who are signed in. */
export type ByPortal<Item> = Partial<Record<Portal | 'everyone', Item[]>>;

/** The portal of a role: a team member works in the landlord's. */
export function portalOf(role: string | undefined): Portal | undefined {
  if (UserRoleHelper.isLandlordStackRole(role)) return 'landlord';
  if (UserRoleHelper.isProfessionalRole(role)) return 'professional';
  if (UserRoleHelper.isTenantRole(role)) return 'tenant';
  if (UserRoleHelper.isOwnerRole(role)) return 'owner';
  return UserRoleHelper.isAdminRole(role) ? 'staff' : undefined;
}

/** What a feature brings to a portal. Without one, what everybody gets. */
export function itemsFor<Item>(portal: Portal | undefined, items: ByPortal<Item> = {}): Item[] {
  return [...(items.everyone ?? []), ...((portal && items[portal]) ?? [])];
}
