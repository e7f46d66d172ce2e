import type { AvatarRecord } from '@app/core/model/avatar-record';
import type { FraudStatus } from '@app/core/user/fraud-status';
import type { UserRole } from '@app/core/user/user-role';
import type { ListingReportReason } from '@app/features/listings/search/api/rental';
import type { EStatusOptions } from '@app/ui/display/status/e-status-options';

export enum FlaggedListingStatus {
  Pending = 0,
  Cleared = 1,
  Declined = 2,
}

export const flaggedListingEStatus: EStatusOptions<FlaggedListingStatus> = {
  [FlaggedListingStatus.Pending]: { text: $localize`Pending`, color: 'warning' },
  [FlaggedListingStatus.Cleared]: { text: $localize`Cleared`, color: 'primary' },
  [FlaggedListingStatus.Declined]: { text: $localize`Declined`, color: 'danger' },
};

/** What a visitor says is wrong with a home on the market. */
export interface ListingReport {
  id: number;
  created_at: string;
  reporter_email: string;
  report_type: ListingReportReason;
  message: string;
}

/** A home that was reported, or that was declined and sent in again. */
export interface FlaggedListing {
  id: number;
  status: FlaggedListingStatus;
  title: string;
  country: string;
  published_at: string | null;
  listed_in_days: number;
  /** On the service's own site, where homes cost nothing. */
  listing_ks: boolean;
  listing_zillow: boolean;
  decline_reason: string | null;
  unresolved_reports: ListingReport[];
  avatar: AvatarRecord['attributes'] | null;
  /** While everybody can see it. */
  public_url: string | null;
  user_landlord: {
    id: number;
    role: UserRole;
    organization: string;
    name: string;
    email: string;
    fraud_status: FraudStatus | null;
    avatar: AvatarRecord['attributes'] | null;
  };
}
