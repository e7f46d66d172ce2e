/*
 * Describes a screening request as the host delivers it: its states, its attributes with the
 * reports, its related records, and the filters and sorts of its lists. Model turns the record
 * into what the app reads, and FiltersOf takes the filters from the same record, so a change here
 * reaches both.
 */
import type { FiltersOf, Model } from '@app/core/http/api-record';
import type { ActionRuleResult } from '@app/features/payments/api/action-rule';
import type { ApplicationRecord } from '@app/features/applications/api/application';
import type { ScreeningPackageType } from './screening-package-type';
import type { ScreeningReports } from './screening-report';

/** The host alone moves a request. There is no 9. */
export enum ScreeningStatus {
  WaitingSubmit = 1,
  InProcess = 2,
  Created = 3,
  Ready = 4,
  Suspended = 5,
  IdRequired = 6,
  CanceledUnknown = 7,
  Error = 8,
  RequestedTenant = 10,
  NotFound = 11,
  Canceled = 12,
  Declined = 13,
  AutoCanceled = 14,
  PartiallyReady = 15,
}

/** Two states that only lists and filters know. */
export enum ScreeningStatusVirtual {
  /**
   * Texts, so they can't be mistaken for a status number where both stand in one list.
   */
  Expired = 'expired',
  NoScreenings = 'no_screenings',
}

export enum ScreeningPayer {
  Tenant = 'tenant',
  Landlord = 'landlord',
}

export interface ScreeningRulesRecord {
  type: 'screening_rules';
  attributes: { viewReport: ActionRuleResult; cancel: ActionRuleResult };
}

export interface ScreeningMetaRecord {
  type: 'screening_meta';
  /**
   * Either may be missing; the score helper then counts with 0.
   */
  attributes: { reported: { credit_score?: number; criminal_records?: number } };
}

/** A landlord's order of a report about an applicant. */
export interface ScreeningRequestRecord {
  type: 'screening_request';
  section: 'applications';
  /**
   * Required takes the question marks off the reports but leaves their null, so readers still have
   * to check for it.
   */
  attributes: {
    application_id: number;
    status: ScreeningStatus;
    price: number;
    package_type: ScreeningPackageType;
    payment_responsible: ScreeningPayer;
    is_awaiting_renter_identity_verification: boolean;
    created_at: string;
    /** Of a ready report. */
    expires_at: string | null;
  } & Required<ScreeningReports>;
  relations: { application: ApplicationRecord; rules: ScreeningRulesRecord; meta: ScreeningMetaRecord };
  filters: {
    search: string;
    /**
     * Numbers and texts may be mixed, as in [4, 'expired'].
     */
    statuses: (ScreeningStatus | ScreeningStatusVirtual)[];
    unit_id: number;
    /** Of the applicant. */
    requires_actions: boolean;
  };
  sorts: 'created_at';
}

export type ScreeningRequest = Model<ScreeningRequestRecord>;

/**
 * Adds to an interface of the unit module from here, so that module needn't name screenings
 * itself.
 */
declare module '@app/features/properties/api/unit' {
  interface CountedAtUnit {
    screenings: FiltersOf<ScreeningRequestRecord>;
  }
}
