import { Injectable, inject } from '@angular/core';
import { AuthExtraApi } from '@app/core/auth/auth-extra.api';
import type { EntryParams } from '@app/core/auth/entry-params.service';
import type { User } from '@app/core/user/user';
import { UserLandlordMode, UserRole, UserRoleHelper } from '@app/core/user/user-role';
import { UserHelper } from '@app/core/user/user.helper';
import { UserService } from '@app/core/user/user.service';

declare module '@app/core/user/user' {
  interface UserAttributes {
    /** Came through somebody who earns by it. */
    affiliate_performer?: boolean;
  }
}

/** What a visitor chooses among: the roles, and "pm" for a landlord who works as a property manager. */
export type RoleKey = UserRole | 'pm';

export interface RoleData {
  role: UserRole;
  mode: UserLandlordMode | null;
}

const LANDLORD_MODES = [UserLandlordMode.Landlord, UserLandlordMode.PM];

/** Which roles a new account may have, and when the link that brought the visitor has already decided. */
@Injectable({ providedIn: 'root' })
export class AuthRoleService {
  private readonly authExtraApi = inject(AuthExtraApi);
  private readonly userService = inject(UserService);

  getRoleData(key: RoleKey): RoleData {
    if (key === 'pm') return { role: UserRole.Landlord, mode: UserLandlordMode.PM };
    return { role: key, mode: key === UserRole.Landlord ? UserLandlordMode.Landlord : null };
  }

  /** Both come out of an address. */
  isSelectableRole(role: string | undefined, mode?: unknown): boolean {
    if (UserRoleHelper.isLandlordRole(role)) return LANDLORD_MODES.includes(Number(mode));
    return UserRoleHelper.isTenantRole(role) || UserRoleHelper.isProfessionalRole(role);
  }

  /** A landlord's invitation leaves the choice of the working mode. */
  async isRoleDetermined(params: EntryParams): Promise<boolean> {
    const role = await this.getGivenRole(params);
    return !!role && !UserRoleHelper.isLandlordRole(role);
  }

  /** The role for which the visitor was asked to come: who applies for a rental is a tenant. */
  async getGivenRole({ application_invitation, apply_listing_id, invite_token }: EntryParams): Promise<UserRole | undefined> {
    if (application_invitation || apply_listing_id) return UserRole.Tenant;
    return invite_token ? this.getInviteRole(invite_token) : undefined;
  }

  async getRoleOptions({ affiliate_token, invite_token }: EntryParams, user: User = this.userService.user()): Promise<UserRole[]> {
    if (affiliate_token) return [UserRole.Landlord, UserRole.Professional];
    if (invite_token && UserRoleHelper.isLandlordRole(await this.getInviteRole(invite_token))) return [UserRole.Landlord];
    if (!UserHelper.isSignedIn(user)) return [UserRole.Landlord, UserRole.Tenant, UserRole.Professional, UserRole.Owner];
    if (!user.role && this.isUserAffiliate(user)) return [UserRole.Landlord, UserRole.Professional];
    return [UserRole.Landlord, UserRole.Tenant, UserRole.Professional];
  }

  /** The same as cards: landlords choose how they work too. */
  async getRoleKeys(params: EntryParams): Promise<RoleKey[]> {
    return (await this.getRoleOptions(params)).flatMap<RoleKey>((role) => (role === UserRole.Landlord ? [role, 'pm'] : role));
  }

  isUserAffiliate(user: User = this.userService.user()): boolean {
    return !!user.affiliate_performer;
  }

  async getInviteRole(token: string): Promise<UserRole | undefined> {
    return (await this.authExtraApi.getInviteData(token)).role;
  }
}
