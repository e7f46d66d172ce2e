/*
 * Describes reported profiles as the server sends them and as lists use them. Two record types,
 * one for renters and one for businesses, share their attributes, filters and sort key, and differ
 * in type name and in the relation that holds the user. FlaggedProfile then brings both into one
 * shape, with the kind as a field. The label tables are typed by their enums, so a new value
 * without a label does not compile.
 */
import type { Model } from '@app/core/http/api-record';
import type { FraudStatus } from '@app/core/user/fraud-status';
import type {} from '@app/back-office/users/api/staff-user';
import type { UserRecord } from '@app/core/user/user';
import type { EStatusOptions } from '@app/ui/display/status/e-status-options';

/** As they travel: what a renter shows to landlords, and what a service pro shows to everybody. */
export enum FlaggedProfileType {
  /**
   * These values are sent as the type of a decision, so they can't be changed freely. They also
   * differ from the record types further down, which are plural.
   */
  RentalProfile = 'renter_profile',
  BusinessProfile = 'professional_profile',
}

export const flaggedProfileTypeI18n: Record<FlaggedProfileType, string> = {
  [FlaggedProfileType.RentalProfile]: $localize`Public`,
  [FlaggedProfileType.BusinessProfile]: $localize`Business`,
};

/** Each is the name of a filter of its own. */
export enum FlaggedProfileStatus {
  Flagged = 'flagged',
  Cleared = 'cleared',
  Deactivated = 'deactivated',
}

export const flaggedProfileEStatus: EStatusOptions<FlaggedProfileStatus> = {
  [FlaggedProfileStatus.Flagged]: { text: $localize`Flagged`, color: 'warning' },
  [FlaggedProfileStatus.Cleared]: { text: $localize`Cleared`, color: 'primary' },
  [FlaggedProfileStatus.Deactivated]: { text: $localize`Deactivated`, color: 'danger' },
};

export interface ProfileReportRecord {
  type: 'profile_report';
  attributes: { name: string; email: string; type: ProfileReportReason; details: string; created_at: string };
}

/**
 * Travels as a number, so the values must stay fixed even if the order changes.
 */
export enum ProfileReportReason {
  Fake = 1,
  Offensive = 2,
  Other = 3,
}

export const profileReportReasonI18n: Record<ProfileReportReason, string> = {
  [ProfileReportReason.Fake]: $localize`Fake or misleading`,
  [ProfileReportReason.Offensive]: $localize`Offensive`,
  [ProfileReportReason.Other]: $localize`Other`,
};

/**
 * A deactivation by staff, with the reason they gave.
 */
export interface ForcedDeactivationRecord {
  type: 'forced_deactivation';
  attributes: { reason: string; created_at: string };
}

interface ProfileRecord {
  /**
   * A profile may have no activation time, although lists are sorted by that field.
   */
  attributes: { status: FlaggedProfileStatus; activated_at: string | null };
  /**
   * The mapped type makes one boolean filter for each status value, here flagged, cleared and
   * deactivated. The template string turns enum members into plain text keys, so adding a status
   * adds its filter to the type as well.
   */
  filters: { [Status in `${FlaggedProfileStatus}`]: boolean } & {
    /** What a profile needs to be listed: one of them is enough. */
    with_has: ('forced_deactivations' | 'reports')[];
    q: string;
    date: unknown;
    fraud_status: FraudStatus;
    report_type: ProfileReportReason;
    usa_only: boolean;
  };
  sorts: 'activated_at';
}

/**
 * There can be many reports, but at most one forced deactivation, which is null when there is
 * none.
 */
interface ProfileRelations {
  reports: ProfileReportRecord[];
  forcedDeactivation: ForcedDeactivationRecord | null;
}

export interface RenterProfileRecord extends ProfileRecord {
  type: 'user_renter_profiles';
  /**
   * Renters come with their user under owner, businesses under user. An include or a field read
   * has to use the right name for its kind.
   */
  relations: ProfileRelations & { owner: UserRecord };
}

export interface BusinessProfileRecord extends ProfileRecord {
  type: 'professional_profiles';
  relations: ProfileRelations & { user: UserRecord };
}

export type ProfileReport = Model<ProfileReportRecord>;

/** Either kind, as lists show it. */
export interface FlaggedProfile extends Omit<Model<RenterProfileRecord>, 'owner'> {
  type: FlaggedProfileType;
  /**
   * Takes the place of owner, which is left out above, so code that shows a list reads the same
   * field for both kinds.
   */
  user: Model<UserRecord>;
}
