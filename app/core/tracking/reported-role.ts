import type { User } from '../user/user';
import { UserLandlordMode } from '../user/user-role';

/** The role as statistics know it. A team member's own record has no mode: ask for the account owner's where that matters. */
export function reportedRole({ mode, role }: User): string | undefined {
  return mode === UserLandlordMode.PM ? 'property_manager' : role;
}
