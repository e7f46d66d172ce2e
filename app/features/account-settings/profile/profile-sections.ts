import type { User } from '@app/core/user/user';
import { UserRole } from '@app/core/user/user-role';

/** What the page "Profile" of a role has, beside name, e-mail address and password. */
export interface ProfileSections {
  readonly hasCompany?: boolean;
  /** Service pros say where mail reaches them, and no more. */
  readonly address?: 'whole' | 'mailing';
  /** Time zone and formats. Tenants say here in which country they live, and have no books with a currency. */
  readonly additional?: 'currency' | 'country';
  readonly hasMode?: boolean;
  /** A team member is removed by the landlord. */
  readonly isDeletable?: boolean;
}

const sections: Partial<Record<UserRole, ProfileSections>> = {
  [UserRole.Landlord]: { hasCompany: true, address: 'whole', additional: 'currency', hasMode: true, isDeletable: true },
  [UserRole.LandlordAdmin]: { address: 'whole' },
  [UserRole.Owner]: { hasCompany: true, address: 'whole', additional: 'currency', isDeletable: true },
  [UserRole.Professional]: { hasCompany: true, address: 'mailing', additional: 'currency', isDeletable: true },
  [UserRole.Tenant]: { additional: 'country', isDeletable: true },
};

export const profileSectionsOf = ({ role }: Pick<User, 'role'>): ProfileSections => (role && sections[role]) || {};
