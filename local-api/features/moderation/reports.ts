import { ProfileReportReason, type ProfileReportRecord, FlaggedProfileType } from '@app/back-office/moderation/api/flagged-profile';
import type { ListingReport } from '@app/back-office/moderation/api/flagged-listing';
import { goesWith, resource, table } from '../../core/feature';
import type { Row, Rows, Store, Table } from '../../core/store';
import { isStaff } from '../../core/user';
import { listings } from '../listings/listings';

interface Report extends Row {
  readonly created_at: string;
  readonly name: string;
  readonly email: string;
  readonly message: string;
  /** Staff have decided since. */
  readonly is_resolved?: boolean;
}

export interface ListingReportRow extends Report {
  readonly listing_id: number;
  readonly report_type: ListingReport['report_type'];
}

/** What visitors say of a home on the market. */
export const listingReports = table<ListingReportRow>('listing_report');
export const reportsOfListing = goesWith(listings, listingReports, 'listing_id');

export interface ProfileReportRow extends Report {
  readonly profile_id: number;
  /** That of a renter, unless it says otherwise. */
  readonly kind?: FlaggedProfileType;
  /** The form hasn't always asked for it. */
  readonly report_type?: ProfileReportReason;
}

/** What they say of people. */
export const profileReports = resource<ProfileReportRow, ProfileReportRecord>({
  type: 'profile_report',
  visible: (_report, { me }) => isStaff(me),
  hidden: { profile_id: true, kind: true, report_type: true, message: true, is_resolved: true },
  attributes: {
    type: ({ report_type = ProfileReportReason.Other }) => report_type,
    details: ({ message }) => message,
  },
});

export const reportsOfProfile = (store: Pick<Rows, 'by'>, kind: FlaggedProfileType, id: number): readonly ProfileReportRow[] =>
  store.by(profileReports, 'profile_id', id).filter((report) => (report.kind ?? FlaggedProfileType.RentalProfile) === kind);

export const areOpen = (reports: readonly Report[]): boolean => reports.some(({ is_resolved }) => !is_resolved);

/** A decision closes all of them. A later one begins anew. */
export function closeReports<R extends Report>(store: Store, of: Table<R>, reports: readonly R[]): void {
  for (const { id, is_resolved } of reports) if (!is_resolved) store.change<Report>(of, id, { is_resolved: true });
}
