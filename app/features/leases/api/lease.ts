import type { Model } from '@app/core/http/api-record';
import type { UserClientRecord } from '@app/features/contacts/contact/api/user-client';
import type { PropertyRecord } from '@app/features/properties/api/property';
import type { UnitRecord } from '@app/features/properties/api/unit';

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

/** A tenant's place on a lease. */
export interface LeaseRoommateRecord {
  type: 'lease_roommate';
  attributes: object;
  relations: { contact: UserClientRecord };
}

export interface LeaseRecord {
  type: 'leases';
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
  };
  relations: { property: PropertyRecord; unit: UnitRecord; roommates: LeaseRoommateRecord[] };
  filters: { contact_id: number };
}

export type Lease = Model<LeaseRecord>;
