/*
 * Holds the icon, the wording and the optional badge of each role card, looked up by role key.
 */
import { UserRole } from '@app/core/user/user-role';
import type { RoleKey } from './auth-role.service';

interface RoleCard {
  icon: string;
  /** Read together with the name of the role. */
  title: string;
  description: string;
  badge?: string;
}

const a = $localize`:Before the name of a role, as in "I'm a Tenant":I'm a`;
const an = $localize`:Before the name of a role, as in "I'm an Owner":I'm an`;
const free = $localize`Free`;

/**
 * Partial allows a key without a card, so whoever looks one up has to reckon with undefined.
 */
export const ROLE_CARDS: Partial<Record<RoleKey, RoleCard>> = {
  [UserRole.Landlord]: { icon: 'ri-home-smile-2-line', title: a, description: $localize`I rent out what I own` },
  pm: { icon: 'ri-building-2-line', title: a, description: $localize`I manage properties for their owners` },
  [UserRole.Tenant]: { icon: 'ri-key-2-line', title: a, description: $localize`I rent a home, or look for one`, badge: free },
  [UserRole.Professional]: {
    icon: 'ri-tools-line',
    title: a,
    description: $localize`I repair, clean or build for landlords`,
    badge: free,
  },
  [UserRole.Owner]: { icon: 'ri-user-star-line', title: an, description: $localize`Somebody manages my properties for me` },
};
