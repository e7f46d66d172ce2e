import type { User } from '@app/core/user/user';
import { UserLandlordMode, UserRole, UserRoleHelper } from '@app/core/user/user-role';

export type PackageOption = NonNullable<User['package_options']>[number];

/** The user as legacy screens know it: the record, with questions that its templates can ask. */
export class AuthTransformer {
  declare id?: number;
  declare master?: AuthTransformer;
  declare role?: UserRole;
  declare mode?: UserLandlordMode;
  declare name?: string;
  declare country?: string;
  declare phone?: string;
  declare created_at?: string;
  /** Of the public site. */
  declare domain?: string;
  declare subdomain?: string;
  declare time_zone?: string | null;
  declare date_format_to_string?: string;
  declare time_format_to_string?: string;
  /** There while the account must be set up anew. */
  declare reset_type?: string | null;
  declare settings?: User['settings'];
  declare payments?: User['payments'];
  declare package_options?: PackageOption[];

  constructor(record: User) {
    Object.assign(this, record, record.master && { master: new AuthTransformer(record.master) });
  }

  _isAdministration(): boolean {
    return UserRoleHelper.isAdminRole(this.role);
  }

  _isLandlord(): boolean {
    return this.role === UserRole.Landlord;
  }

  _isTenant(): boolean {
    return this.role === UserRole.Tenant;
  }

  _isPro(): boolean {
    return this.role === UserRole.Professional;
  }

  _isOwner(): boolean {
    return this.role === UserRole.Owner;
  }

  _isLandlordAdmin(): boolean {
    return this.role === UserRole.LandlordAdmin;
  }

  /** The user's own mode. The current generation asks for that of the account owner. */
  _isPM(): boolean {
    return this.mode === UserLandlordMode.PM;
  }

  _role(): string | undefined {
    return UserRoleHelper.isLandlordStackRole(this.role) ? 'landlord' : this.role;
  }

  _masterOrSelf(): AuthTransformer {
    return (this._isLandlordAdmin() && this.master) || this;
  }

  _isWebsiteActive(): boolean | undefined {
    return this._masterOrSelf().settings?.website?.is_inited;
  }

  _isPaymentsActive(gateway: string): boolean {
    return !!this._masterOrSelf().payments?.gateway?.[gateway]?.is_active;
  }

  _isFromUsa(): boolean {
    return this.country === 'US';
  }

  setPhone(phone: string): void {
    this._masterOrSelf().phone = phone;
  }
}
