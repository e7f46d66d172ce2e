import type { Model } from '@app/core/http/api-record';
import type { StoredFileRecord } from '@app/core/model/stored-file';
import type { UserAttributes } from '@app/core/user/user';
import type { UserClientRecord } from '@app/features/contacts/contact/api/user-client';
import type { DwellingType } from '@app/features/insurance/api/insurance-terms';
import type { InspectionRecord } from '@app/features/inspections/api/inspection';
import type { ActionRuleResult } from '@app/features/payments/api/action-rule';
import type { PropertyRecord } from '@app/features/properties/api/property';
import type { UnitRecord } from '@app/features/properties/api/unit';
import type { PartySide } from '@app/core/model/party-side';
import type { LeaseAgreementRecord } from './lease-agreement';
import type { LateFeeSettings } from './late-fee';
import type { ManagementFeeSettings } from './management-fee';
import type { RentChange } from './rent-change';

export enum LeaseStatus {
  Active = 0,
  Future = 1,
  Expired = 2,
  Ended = 4,
  OnNotice = 5,
  /** A draft: the move-in is not complete. */
  NotActive = 10,
  Archived = 11,
  ExpiresIn = 13,
}

export enum LeaseType {
  Fixed = 1,
  MonthToMonth = 2,
}

/** The labels are `roommateInvoicingI18n`. */
export enum LeaseInvoicingType {
  Separated = 0,
  Combined = 1,
}

/** When a fixed term ends, for filters. */
export enum LeaseExpiresIn {
  Expires30Days = '30_days',
  Expires60Days = '60_days',
  Expires90Days = '90_days',
  Expires90DaysPlus = '90_days_plus',
}

export class LeaseStatusHelper {
  static readonly isActive = (status: LeaseStatus) => status === LeaseStatus.Active;
  static readonly isDraft = (status: LeaseStatus) => status === LeaseStatus.NotActive;
  static readonly isEnded = (status: LeaseStatus) => status === LeaseStatus.Ended;
  static readonly isExpired = (status: LeaseStatus) => status === LeaseStatus.Expired;
  /** Somebody lives there, also while the end is in sight. */
  static readonly isRunning = (status: LeaseStatus) => [LeaseStatus.Active, LeaseStatus.OnNotice, LeaseStatus.ExpiresIn].includes(status);
}

/** What costs the host something, and is sent for `with_meta` alone. */
export enum LeaseWithMeta {
  RoommatesHasInsurance = 'roommates_has_insurance',
  RoommatesWasSigned = 'roommates_was_signed',
  RoommatesIsSharedWithRealUser = 'roommates_is_shared_with_real_user',
  RoommatesHasCreditBureauSubscription = 'roommates_has_credit_bureau_subscription',
  HasPendingAgreements = 'has_pending_agreements',
}

export interface LeaseRoommateMetaRecord {
  type: 'lease_roommate_meta';
  attributes: {
    has_insurance?: boolean;
    was_signed?: boolean;
    /** It shows in the tenant's own account. */
    is_shared_with_real_user?: boolean;
    /** The rent that this tenant pays is reported to a credit bureau. Told to nobody else. */
    has_credit_bureau_subscription?: boolean;
    rules?: { can_subscribe: ActionRuleResult };
  };
}

/** A tenant's place on a lease: only for those who may see the tenant. */
export interface LeaseRoommateRecord {
  type: 'lease_roommate';
  section: 'contacts';
  attributes: {
    /** The landlord wants the tenant to see the lease. */
    is_shared: boolean;
    is_signature_required: boolean;
    is_insurance_required: boolean;
    /** The tenant's account, if there is one. */
    tenant_id: number | null;
    name: string;
  };
  relations: { contact: UserClientRecord; meta: LeaseRoommateMetaRecord };
  filters: { only_unique_contact_id: boolean };
}

/** By the number of the utility. Forms write "null" for what doesn't apply. */
export type UtilityPayers = Record<string, PartySide | 'null'>;

/** Somebody who lives there, and doesn't stand on the lease as a tenant. */
export interface LeaseDependent {
  firstName: string;
  lastName: string;
  relation: string | null;
  birthday: string | null;
  email: string | null;
  phone: string | null;
}

/** Whom the tenants' policies name beside them. */
export interface LeaseLossPayee {
  name: string;
  address1: string;
  address2: string | null;
  city: string;
  state: string;
  zip: string;
  country: string;
}

/** What the insurer asks about the home. */
export interface LeaseInsuranceDetails {
  isMobileHome: boolean | null;
  dwellingType: DwellingType | null;
  constructionTypeMasonry: boolean | null;
  lossPayee: Partial<LeaseLossPayee> | null;
}

export interface LeaseMetaRecord {
  type: 'lease_meta';
  attributes: { has_pending_agreements?: boolean };
}

export interface LeaseRulesRecord {
  type: 'lease_rules';
  attributes: Record<'renew' | 'end' | 'delete', ActionRuleResult>;
}

export interface LeaseRecord {
  type: 'leases';
  section: 'leases';
  attributes: {
    /** Its number. */
    name: string;
    lease_status: LeaseStatus;
    lease_type: LeaseType;
    rent_from: string;
    /** Nothing from month to month. */
    rent_to: string | null;
    property_id: number;
    unit_id: number;
    roommate_invoicing_type: LeaseInvoicingType;
    /** 1: after its end it goes on from month to month. */
    convert_type_after_end: number;
    /** When it was ended. */
    move_out_date: string | null;
    additional_occupants: LeaseDependent[];
    options_utilities_payers: UtilityPayers;
    late_fee_settings: LateFeeSettings | null;
    late_fee_grace_period: number | null;
    management_fee_settings: ManagementFeeSettings | null;
    is_signature_required: boolean;
    is_insurance_required: boolean;
    insurance_details: LeaseInsuranceDetails | null;
    /** Up or down, as its `type` says. */
    increase_rent: RentChange | null;
  };
  relations: {
    meta: LeaseMetaRecord;
    landlord: { type: 'user'; attributes: Pick<UserAttributes, 'name' | 'role'> };
    property: PropertyRecord | null;
    unit: UnitRecord | null;
    roommates: LeaseRoommateRecord[];
    rules: LeaseRulesRecord;
    /** The tenants see these, and not the private ones. */
    files: StoredFileRecord[];
    files_private: StoredFileRecord[];
    /** The one that it renews. */
    previous_lease: LeaseRecord | null;
    /** Of the home, when somebody moves in or out. */
    inspection: InspectionRecord | null;
    agreements: LeaseAgreementRecord[];
  };
  filters: {
    contact_id: number;
    unit_id: number;
    /** Whose house has some. */
    has_property_providers: boolean;
    /** One lease of each house. */
    only_unique_property_id: boolean;
    with_meta: LeaseWithMeta[];
  };
}

export type Lease = Model<LeaseRecord>;
export type LeaseRoommate = Model<LeaseRoommateRecord>;
