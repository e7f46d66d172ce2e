import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { UserRoleHelper } from '../user/user-role';

export type Portal = 'landlord' | 'tenant' | 'owner' | 'professional' | 'staff';

/**
 * What a `*.lazy-states.ts` file exports as `states`: its future states (names ending in ".**") by role portal.
 * "everyone" holds for each signed-in role, "open" also without a session.
 */
export type PortalStates = Partial<Record<Portal | 'everyone' | 'open', NgHybridStateDeclaration[]>>;

/** The portal of a role: a team member works in the landlord's. */
export function portalOf(role: string | undefined): Portal | undefined {
  if (UserRoleHelper.isLandlordStackRole(role)) return 'landlord';
  if (UserRoleHelper.isProfessionalRole(role)) return 'professional';
  if (UserRoleHelper.isTenantRole(role)) return 'tenant';
  if (UserRoleHelper.isOwnerRole(role)) return 'owner';
  return UserRoleHelper.isAdminRole(role) ? 'staff' : undefined;
}
