import type { FiltersOf, Model } from '@app/core/http/api-record';
import type { AvatarRecord } from '@app/core/model/avatar-record';
import type { StoredFileRecord } from '@app/core/model/stored-file';
import type { UserMetaRecord, UserRecord } from '@app/core/user/user';
import type { UserClientRole } from '@app/core/user/user-role';
import type { BlockedPayments } from '@app/features/payments/api/blocked-payment-method.helper';
import type { LeaseExpiresIn, LeaseRecord, LeaseStatus, LeaseType } from '@app/features/leases/api/lease';
import type { PropertyRecord } from '@app/features/properties/api/property';
import type { VerificationStatus } from '@app/features/verification/api/verification-status';
import type { ProvettaStatus } from '@app/features/verification/provetta/api/provetta-status';
import type { ImportForbidReason } from '../../import/api/import-entity';
import type { AgreementStatus, OwnerType } from '../../owner/api/owner-agreement';
import type { TenantType } from '../../tenant/api/tenant-type';
import type { ContactFields, OwnerFields, ProfessionalFields, TenantFields } from './contact-fields';
import type { ContactStatus } from './contact-status';
import type { ContactType } from './contact-type';

declare module '@app/features/properties/api/property' {
  interface CountedAtProperty {
    tenants: FiltersOf<UserClientRecord>;
  }
}

export interface ContactRule {
  allowed: boolean;
}

/** What may be offered for a contact now. */
export interface ContactRulesRecord {
  type: 'contact_rules';
  attributes: Record<'archive' | 'unarchive' | 'connect' | 'disconnect' | 'reconnect', ContactRule>;
}

/** Other features add to it. */
export interface ContactMeta {
  can_edit: boolean;
  can_resend_invite: boolean;
  has_active_lease: boolean;
  has_not_draft_lease: boolean;
  has_insurances: boolean;
  has_transactions_with_balance?: boolean;
  /** Owners are paid, and now and then they pay in. */
  has_income_with_balance?: boolean;
  /** They could pay online by bank account. */
  has_active_bank?: boolean;
}

export interface ContactTotal {
  total: number;
  currency: string;
}

/** What a contact owes, and what is held for them. */
export type ContactStatistics = Record<'transactions_outstanding' | 'transactions_deposits' | 'transactions_credits', ContactTotal>;

/** What is still to be paid between a manager and an owner. */
export type OwnerStatistics = Record<'distributions' | 'contributions' | 'fees', ContactTotal>;

export interface ContactMetaRecord {
  type: 'contact_meta';
  attributes: ContactMeta;
}

export interface ThreadMetaRecord {
  type: 'thread_meta';
  attributes: { unread_messages_count: number };
}

/** The messages with a contact. Who may read them is told by the kind of conversation: a team has one of its own. */
export interface ContactThreadRecord {
  type: 'thread';
  attributes: object;
  relations: { meta?: ThreadMetaRecord };
}

export interface ContactLeaseFilter {
  /** Of one that whoever asks may see. */
  id?: number | string | null;
  property_id?: (number | string)[] | null;
  unit_id?: (number | string)[] | null;
  status?: LeaseStatus[] | null;
  type?: LeaseType | null;
  expires_in?: LeaseExpiresIn | null;
}

export interface VerificationRecord {
  type: 'verification';
  attributes: { status: VerificationStatus; verified_at: string | null };
}

/** The paid verification of service pros. */
export interface ProvettaRecord {
  type: 'provetta';
  attributes: { status: ProvettaStatus; verified_at?: string | null };
  relations: { license: { type: 'provetta_license'; attributes: { expire_date: string } } | null };
}

/** The account behind a contact, as far as a connected landlord may see it. */
export interface RealUserRecord {
  type: 'realUser';
  attributes: { name: string };
  relations: { verification: VerificationRecord | null; provetta: ProvettaRecord | null; meta?: UserMetaRecord };
}

/** Somebody in the address book of a landlord. What only some roles have is missing for all others. */
export interface UserClientRecord {
  type: 'userClient';
  section: 'contacts';
  attributes: ContactFields &
    Partial<TenantFields & OwnerFields & ProfessionalFields> & {
      role: UserClientRole;
      name: string;
      status: ContactStatus;
      created_at: string;
      archived_at: string | null;
      /** The id of the real user behind it, while they are connected. */
      relation_id: number | null;
      /** Nothing for whoever has no right to the books. */
      statistics?: ContactStatistics | null;
      /** The same of owners. */
      owner_statistics?: OwnerStatistics | null;
      /** Of an owner who has a property alone. */
      has_sole_ownership?: boolean;
      /** With what they may not pay online. Nothing where the defaults of their role hold. */
      blocked_payments?: BlockedPayments | null;
    };
  relations: {
    avatar: AvatarRecord | null;
    files: StoredFileRecord[];
    thread: ContactThreadRecord | null;
    rules: ContactRulesRecord;
    meta: ContactMetaRecord;
    leases: LeaseRecord[];
    /** Who lives together with a tenant. */
    roommates: UserClientRecord[];
    /** Nothing while nobody is connected. */
    real_user: RealUserRecord | null;
    /** Those of an owner. */
    properties?: PropertyRecord[];
    /** In whose address book they stand, for staff. */
    user?: UserRecord | null;
  };
  filters: {
    /** Without it, the active ones. */
    contact_type: ContactType;
    roles: UserClientRole[];
    exclude_system: boolean;
    statuses: ContactStatus[];
    tenant_contact_type: TenantType;
    lease: ContactLeaseFilter;
    /** What service pros work in: all of a main category, or some of its services. */
    category_id: number;
    subcategory_id: number[];
    /** Of owners: whose homes they have, whether there is any agreement, and at which stage. */
    assigned_property_id?: (number | string)[];
    /** Owners to whom this property can belong. */
    property_id?: number | string;
    /** Whoever stands on this request comes first. */
    maintenance_request_id?: number | string;
    owner_contact_type?: OwnerType;
    owner_agreement_status?: AgreementStatus[];
    search: string;
    /** Whether anybody has an account behind it. */
    has_real_user?: boolean;
  };
  sorts: 'name' | 'created_at';
  meta: { import_forbid_reason: ImportForbidReason | null };
}

export type UserClient = Model<UserClientRecord, number>;
/** As lists have it. */
export type UserClientItem = Model<UserClientRecord>;
