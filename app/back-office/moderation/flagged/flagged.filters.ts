/*
 * Defines the filters for the two flagged lists. Common entries sit in `shared` and are spread
 * into both, and each list adds its own statuses and reasons. Those come from the same label maps
 * as the table cells, so an option and its cell read alike.
 */
import { SortDirection } from '@app/core/model/sort-direction';
import { fraudStatusLabels } from '@app/core/user/fraud-status-labels';
import { ListingSyndicationSite } from '@app/features/listings/api/listing-terms';
import { ListingReportReasonLabels } from '@app/features/listings/search/api/listing-report-labels';
import type { EStatusOptions } from '@app/ui/display/status/e-status-options';
import { ListFilter } from '@app/ui/patterns/list/list-filter';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import { FlaggedListingStatus, flaggedListingEStatus } from '../api/flagged-listing';
import { FlaggedProfileStatus, flaggedProfileEStatus, profileReportReasonI18n } from '../api/flagged-profile';

/**
 * Reduces status options to their texts: `{ new: { text: 'New', color: 'warning' } }` becomes `{
 * new: 'New' }` before it is mapped to options.
 */
const statuses = (all: EStatusOptions) => transMapper(Object.fromEntries(Object.entries(all).map(([key, status]) => [key, status?.text])));

/**
 * Sorted by the translated label, so the order can differ between languages, and with it the first
 * entry, which `shared` suggests.
 */
const fraudStatuses = transMapper(fraudStatusLabels).sort((one, other) => one.value.localeCompare(other.value));

/**
 * A change here reaches both lists. Descending order is the neutral choice, which matches
 * `profileQuery`, where a missing direction also puts the latest first.
 */
const shared = {
  fraud_status: { label: $localize`Fraud status`, options: fraudStatuses, suggested: fraudStatuses[0]?.key },
  usa_only: { label: $localize`Country`, options: [{ key: 1, value: $localize`USA only` }], suggested: 1, isAlwaysVisible: false },
  date: { label: $localize`Reported`, range: 'date' as const, isAlwaysVisible: false },
  sort_direction: {
    label: $localize`Order`,
    options: transMapper({ [SortDirection.DESC]: $localize`Newest first`, [SortDirection.ASC]: $localize`Oldest first` }),
    suggested: SortDirection.ASC,
    neutral: SortDirection.DESC,
    isAlwaysVisible: false,
  },
};

const reasons = transMapper(ListingReportReasonLabels);
/**
 * These names do not go through `$localize`, so they stay the same whatever the language.
 */
const sites = transMapper({
  [ListingSyndicationSite.Apartments]: 'Apartments',
  [ListingSyndicationSite.Dormly]: 'Dormly',
  [ListingSyndicationSite.Realtor]: 'Realtor',
  [ListingSyndicationSite.Dwelio]: 'Dwelio',
  [ListingSyndicationSite.Zillow]: 'Zillow',
  [ListingSyndicationSite.RentPath]: 'RentPath',
});

/**
 * The listing page spreads the filter into its API call under these keys, so renaming one here
 * changes the request too.
 */
export const flaggedListingFilter = new ListFilter({
  status: {
    label: $localize`Status`,
    options: statuses(flaggedListingEStatus),
    suggested: FlaggedListingStatus.Pending,
    neutral: FlaggedListingStatus.Pending,
  },
  report_type: { label: $localize`Reported issue`, options: reasons, suggested: reasons[0]?.key },
  ils_provider: { label: $localize`Listing site`, options: sites, suggested: sites[0]?.key, isAlwaysVisible: false },
  ...shared,
});

const issues = transMapper(profileReportReasonI18n);

/**
 * `profileQuery` takes `status`, `search` and `sort_direction` out by name and passes the
 * remaining keys on unchanged. It also falls back to `Flagged` by itself, so the neutral status
 * here and that default have to stay in step.
 */
export const flaggedProfileFilter = new ListFilter({
  status: {
    label: $localize`Status`,
    options: statuses(flaggedProfileEStatus),
    suggested: FlaggedProfileStatus.Flagged,
    neutral: FlaggedProfileStatus.Flagged,
  },
  report_type: { label: $localize`Reported issue`, options: issues, suggested: issues[0]?.key },
  ...shared,
});
