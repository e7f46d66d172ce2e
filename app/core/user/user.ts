import type { LateFeeSettings } from '@app/features/leases/api/late-fee';
import type { BlockedPayments } from '@app/features/payments/api/blocked-payment-method.helper';
import type { FasterPayment } from '@app/features/payments/api/faster-payment.helper';
import type { AvatarRecord } from '../model/avatar-record';
import type { Affiliate } from '@app/features/affiliate/api/affiliate';
import type { Verification } from '@app/features/verification/api/verification';
import type { WebsiteLayout } from '@app/features/website/api/website-terms';
import type { UserLandlordMode, UserRole } from './user-role';

/** An account as the API host lists and shows it. */
export interface UserRecord {
  type: 'user';
  attributes: UserAttributes;
  relations: {
    /** A team member's account owner. */
    master: UserRecord | null;
    avatar?: AvatarRecord | null;
    meta?: UserMetaRecord;
  };
  filters: UserFilters;
  sorts: 'name' | 'firstName' | 'created_at' | 'visited_at';
}

/** How lists of customers are narrowed. The filters of staff stand beside their own list. */
export interface UserFilters {
  search: string;
  role: UserRole | UserRole[];
  roles: UserRole[];
  is_confirmed: boolean;
  /** Whoever works with it. */
  property_id?: number | string;
}

/** What those learn who do business with it. */
export interface UserMetaRecord {
  type: 'user_meta';
  attributes: UserMeta;
}

export interface UserMeta {
  /** It is the service's own. */
  is_system: boolean;
  payments: UserPayments | null;
}

/**
 * Features add fields of their own by declaring this interface once more, see `ProductTourRecord`.
 * So they do with settings, payments and what comes beside the account.
 */
export interface UserAttributes {
  /** Missing until a new account has chosen one. */
  role?: UserRole;
  /** Of landlord accounts alone. A team member works in the mode of the account owner. */
  mode?: UserLandlordMode;
  name: string;
  firstName?: string;
  lastName?: string;
  email: string;
  phone?: string;
  created_at?: string;
  country?: string;
  /** Whoever has signed up with an account of another service may have none. Told to nobody else. */
  has_password?: boolean;
  /** The rest of one's own address, as far as it is known. Others don't learn it. */
  address1?: string;
  address2?: string;
  city?: string;
  state?: string;
  zip?: string;
  company?: string;
  isCompany?: boolean;
  /** Id of the organization with which the account is registered. */
  organization?: string;
  /** Where the account's public site stands: a name under the organization's host, or a domain of its own. */
  subdomain?: string;
  domain?: string;
  is_suspended?: boolean;
  has_active_on_boarding?: boolean;
  settings?: UserSettings;
  payments?: UserPayments;
  permissions?: { section: string; actions: Record<string, boolean> }[];
  package_options?: { option: string; feature_flag_forbidden?: boolean; feature_flag?: { for_platforms?: string[] } }[];
  two_factor?: { google2fa_enabled?: boolean };
  verification?: Partial<Verification> | null;
  /** What somebody earns in the affiliate programme. Told to nobody else. */
  affiliate?: Affiliate | null;
  time_zone?: string | null;
  date_format_to_string?: string;
  time_format_to_string?: string;
  measurement?: string;
  currency?: string;
}

/** While nobody is signed in, the record of the current user is empty: ask `UserHelper.isSignedIn`. */
export interface User<Id = number> extends UserAttributes {
  id: Id;
  avatar?: { file_url?: string } | null;
  /** A team member's account owner. */
  master?: User;
}

/** Enough for questions about the role: a contact's or a colleague's record as well as the current user. */
export type WithRole = Pick<User, 'role'>;

export interface AccountingSettings {
  hide_late_fee_transaction_from_owner?: boolean;
  /** What new leases begin with. */
  late_fee_settings?: Partial<LateFeeSettings> | null;
  late_fee_grace_period?: number;
  /** How many days before they are due recurring invoices are posted. */
  recurring_notify_period?: number;
  /** Whether tenants may pay a part of an invoice online. */
  partial_payments?: boolean;
  no_partial_payments_for_late_fees?: boolean;
  no_partial_payments_after_grace_period?: boolean;
}

export interface UserSettings {
  accounting?: AccountingSettings;
  listings?: {
    tenant_turner_integration?: { email?: string; phone?: string } | null;
    /** Partner sites that take the landlord's listings. */
    ils_syndication?: { zillow?: { enabled?: boolean } };
  };
  website?: { is_inited?: boolean; was_active?: boolean; layout?: `${WebsiteLayout}` };
}

export interface UserPayments {
  gateway?: Record<string, GatewayPayments | undefined>;
  /** By any gateway. */
  is_enabled?: boolean;
}

export interface GatewayPayments {
  enabled?: boolean;
  is_allowed?: boolean;
  is_active?: boolean;
  status?: string;
  currencies?: string[];
  /** Whether renters can pay for their application by it. */
  allow_pay_application?: boolean;
  ndp_settings?: FasterPayment;
}

/** Somebody whom this user may pay online, and by what. */
export interface PayableContact {
  /** The id of this user's contact in their address book; nothing for applicants. */
  id: number | null;
  user_id: number;
  user: { id: number; name: string };
  payments: UserPayments | null;
  blocked_payments: BlockedPayments | null;
}

/** What the API host tells about the sign-in itself, beside the account. */
export interface AuthData {
  /** A staff member works signed in as this user. */
  is_admin_session?: boolean;
  onboarding?: { status?: string };
  /** The landlords with whom this user is connected. */
  contacts?: PayableContact[];
  /** When an announced maintenance begins. */
  maintenance_schedule?: string;
}
