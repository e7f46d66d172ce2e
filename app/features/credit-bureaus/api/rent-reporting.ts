import type { Model } from '@app/core/http/api-record';
import type { BackRentPeriod, RentReportingType } from './credit-bureau';

export enum RentReportingStatus {
  Planned = 'planned',
  Reported = 'reported',
  Failed = 'failed',
}

/** What the bureau was told of one tenant, or will be. */
export interface RentReportingRecord {
  type: 'rent_reporting_record';
  attributes: {
    /** When it was planned. */
    created_at: string;
    status: RentReportingStatus;
    reported_at: string | null;
    transaction_id: number | null;
    transaction: { paid_at: string | null } | null;
    has_back_rent: boolean;
    /** The past months that were reported. */
    details: BackRentPeriod[] | null;
  };
}

export type RentReportingTold = Model<RentReportingRecord>;
export type RentReporting = RentReportingTold & { type: RentReportingType };
