/*
 * Answers the staff pages for reported listings: a list with filters, the decision to clear or
 * decline, and a count of those that wait. The flagged status is not stored; statusOf works it out
 * from the listing's own status, its reports and its decline reason. Both decisions start at
 * pendingIn, which turns down a listing that no longer waits, and both use decided to close the
 * reports and leave a trace. List and count share flaggedIn, so they agree on which listings a
 * member of staff sees.
 */
import { type FlaggedListing, FlaggedListingStatus } from '@app/back-office/moderation/api/flagged-listing';
import { SupportPermission } from '@app/back-office/shell/api/staff-permissions';
import { CounterType } from '@app/core/counters/counter-type';
import { Country } from '@app/core/model/country';
import { SortDirection } from '@app/core/model/sort-direction';
import { FraudStatus } from '@app/core/user/fraud-status';
import { TimelineAction } from '@app/features/calendar/timeline/api/timeline';
import { ListingRoute } from '@app/features/listings/api/listing-route';
import { ListingStatus, ListingSyndicationSite, UnlistedReason } from '@app/features/listings/api/listing-terms';
import { ListingReportReason } from '@app/features/listings/search/api/rental';
import type { Call } from '../../core/call';
import { invalid } from '../../core/errors';
import { counters, routes } from '../../core/feature';
import { choice, numbersOf, optional, receive, text, whole } from '../../core/fields';
import { readRange } from '../../core/query';
import { containing } from '../../core/rules';
import type { Rows } from '../../core/store';
import { MILLISECONDS_PER_DAY, isWithin, millisecondsOf } from '../../core/time';
import { fullName } from '../../core/user';
import { userFiles, users } from '../accounts/users';
import { putOnMarket } from '../listings/listing-routes';
import { type ListingRow, listingFiles, listings, move } from '../listings/listings';
import { homeOf, properties } from '../properties/properties';
import { isListed, userIn } from '../staff-users/access';
import { trace } from '../staff-users/traces';
import { publicUrlOf } from '../websites/site-address';
import { type ListingReportRow, areOpen, closeReports, listingReports } from './reports';

const { Cleared, Declined, Pending } = FlaggedListingStatus;

/** Nothing for a home that nobody has ever complained of. */
function statusOf(listing: ListingRow, store: Pick<Rows, 'by'>): FlaggedListingStatus | null {
  // The order of the checks matters: a rejected listing with an open report is Pending, not
  // Declined. A listed one whose reports are all closed is Cleared.
  const reports = store.by(listingReports, 'listing_id', listing.id);
  if (listing.status === ListingStatus.Pending || areOpen(reports)) return Pending;
  if (listing.status === ListingStatus.Rejected) return Declined;
  return reports.length || listing.decline_reason ? Cleared : null;
}

/**
 * The accountId of a listing is looked up as a user id, and that user is taken to exist.
 */
const ownerOf = ({ accountId }: ListingRow, { store }: Pick<Call, 'store'>) => store.find(users, accountId)!;

function flaggedIn(call: Call): [ListingRow, FlaggedListingStatus][] {
  const isOurs = isListed(call);
  return call.store.all(listings).flatMap((listing) => {
    const status = statusOf(listing, call.store);
    return status !== null && isOurs(ownerOf(listing, call)) ? [[listing, status]] : [];
  });
}

/**
 * What the date filter and the sorting go by: the last report in stored order, resolved or not,
 * else when it was listed, else when it was created.
 */
const since = (listing: ListingRow, reports: readonly ListingReportRow[]): string =>
  reports.at(-1)?.created_at ?? listing.listed_at ?? listing.created_at;

function tell(listing: ListingRow, status: FlaggedListingStatus, call: Call): FlaggedListing {
  // Without listed_at the days are 0. Parts of a day are dropped: 36 hours on the market give 1.
  const { id, decline_reason = null, listed_at, syndication } = listing;
  const owner = ownerOf(listing, call);
  // Only open reports are told, though statusOf and the filters look at resolved ones too. The
  // reporter's name is left out below, and the e-mail is renamed to reporter_email.
  const reports = call.store.by(listingReports, 'listing_id', id).filter(({ is_resolved }) => !is_resolved);
  return {
    id,
    status,
    title: homeOf(listing, call.store),
    country: call.store.find(properties, listing.property_id)?.country ?? '',
    published_at: listed_at,
    listed_in_days: listed_at ? Math.floor((call.time - millisecondsOf(listed_at)) / MILLISECONDS_PER_DAY) : 0,
    listing_ks: listing.status === ListingStatus.Listed,
    listing_zillow: syndication.zillow.enabled,
    decline_reason: status === Cleared ? null : decline_reason,
    unresolved_reports: reports.map(({ name: _name, email: reporter_email, listing_id: _listing, is_resolved: _open, ...report }) => ({
      ...report,
      reporter_email,
    })),
    avatar: listingFiles.one('avatar').made(listing, call),
    public_url: publicUrlOf(call, listing),
    user_landlord: {
      id: owner.id,
      role: owner.role!,
      organization: owner.organization,
      name: fullName(owner),
      email: owner.email,
      fraud_status: owner.fraud_status ?? null,
      avatar: userFiles.one('avatar').made(owner, call),
    },
  };
}

const asked = {
  status: optional(choice([-1, ...numbersOf(FlaggedListingStatus)])),
  fraud_status: optional(choice([FraudStatus.NoStatus, ...numbersOf(FraudStatus)])),
  report_type: optional(choice(numbersOf(ListingReportReason) as ListingReportReason[])),
  ils_provider: optional(choice(Object.values(ListingSyndicationSite))),
  usa_only: optional(whole(0, 1)),
  sort_direction: optional(choice(Object.values(SortDirection))),
  search: optional(text(200, 0)),
};

const hasText = containing<ListingRow>((listing, call) => {
  const owner = ownerOf(listing, call);
  return [homeOf(listing, call.store), fullName(owner), owner.email];
});

function listFlagged(call: Call) {
  const { date } = call.query;
  const keys = Object.keys(asked) as (keyof typeof asked)[];
  // Only the known keys are taken from the query, so date and whatever else was sent stay out of
  // these checks. A missing status becomes -1.
  const { status = -1, ...filter } = receive(call, asked, Object.fromEntries(keys.map((key) => [key, call.query[key]])));
  const isDuring = isWithin(call.zone, readRange('date', date));
  // The reports are fetched here once for each listing, as filters and sorting both need them.
  // Math.max lifts the status -1 to Pending, so a request without a status lists what waits.
  const found = flaggedIn(call)
    .map(([listing, own]) => ({ listing, own, reports: call.store.by(listingReports, 'listing_id', listing.id) }))
    .filter(({ own }) => own === Math.max(status, Pending))
    .filter(({ listing, reports }) => {
      // An owner without a fraud status counts as NoStatus. Below, an empty or zero filter lets
      // every listing pass: usa_only=0 does the same as leaving it out.
      const { fraud_status = FraudStatus.NoStatus } = ownerOf(listing, call);
      const { country } = call.store.find(properties, listing.property_id)!;
      return (
        (!filter.fraud_status || fraud_status === filter.fraud_status) &&
        (!filter.report_type || reports.some(({ report_type }) => report_type === filter.report_type)) &&
        (!filter.ils_provider || listing.syndication[filter.ils_provider].enabled) &&
        (!filter.usa_only || country === Country.USA) &&
        (!filter.search || hasText(listing, filter.search, call, 'search', {})) &&
        (!date || isDuring(since(listing, reports)))
      );
    })
    .sort((one, other) => since(other.listing, other.reports).localeCompare(since(one.listing, one.reports)));
  if (filter.sort_direction === SortDirection.ASC) found.reverse();
  // Cut to a page first, so that tell gathers owner, reports and pictures just for the listings
  // shown.
  const { list, pagination } = call.page(found);
  return { list: list.map(({ listing, own }) => tell(listing, own, call)), pagination };
}

/** A colleague may have been faster. */
function pendingIn(call: Call): ListingRow {
  const listing = call.row(listings);
  userIn(call, listing.accountId);
  // After a decision neither the Pending status nor an open report is left, so the second of two
  // colleagues gets this error and cannot overturn the first.
  if (statusOf(listing, call.store) !== Pending) throw invalid({}, 'Somebody has decided on this listing already.');
  return listing;
}

function decided(call: Call, listing: ListingRow, to: string, reason?: string): void {
  // Closes all reports of the listing, not just the newest; one left open would keep it at
  // Pending.
  closeReports(call.store, listingReports, call.store.by(listingReports, 'listing_id', listing.id));
  const text = `the listing “${homeOf(listing, call.store)}” from reported to ${to}`;
  trace(call, ownerOf(listing, call), TimelineAction.ChangedPart, { text, reason });
}

export const flaggedListingRoutes = routes((api) => {
  const access = { staff: SupportPermission };
  api.get('/admin/flagged/listings', access, listFlagged);

  api.put('/admin/flagged/listings/:id/unflag', access, (call) => {
    const listing = pendingIn(call);
    // A home that stayed listed while reported needs only its reports closed, and its owner gets
    // no mail. One that was held back goes on the market here.
    if (listing.status === ListingStatus.Pending) {
      putOnMarket(call, listing, ListingStatus.Listed);
      call.mail({
        to: ownerOf(listing, call).email,
        subject: `Your listing is on the market again: ${homeOf(listing, call.store)}`,
        text: 'Our team has looked at it. Everybody can see it now.',
        link: ListingRoute.View(listing.id),
      });
    }
    decided(call, listing, 'safe');
  });

  api.put('/admin/flagged/listings/:id/decline', access, (call) => {
    const listing = pendingIn(call);
    // Read before anything changes, so a reason that is refused leaves the listing and its reports
    // as they were.
    const { reason } = call.body({ reason: text(5000) });
    const declined = { status: ListingStatus.Rejected, unlisted_reason: UnlistedReason.Declined, expired_at: call.now };
    move(call, listing.id, { ...declined, decline_reason: reason });
    decided(call, listing, 'declined', reason);
    call.mail({
      to: ownerOf(listing, call).email,
      subject: `Your listing was declined: ${homeOf(listing, call.store)}`,
      text: `Our team has taken it off the market: ${reason}\nPlease change what is wrong, and list it again. We look at it before others see it.`,
      link: ListingRoute.View(listing.id),
    });
  });

  /** No partner site is on this machine to take the homes anew. */
  api.put('/admin/flagged/feed', access, () => ({}));
});

/**
 * Counts listings, not reports: a home with two open reports adds one. Roles without the
 * permission get 0 instead of an error.
 */
export const flaggedListingCounters = counters([listings, listingReports], {
  [CounterType.ReportedListing]: (call) =>
    SupportPermission.view(call.me.role) ? flaggedIn(call).filter(([, status]) => status === Pending).length : 0,
});
