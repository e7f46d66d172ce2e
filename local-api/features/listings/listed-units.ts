/*
 * Lets lists of homes and of properties be filtered by the state of the homes' listings. A filter
 * takes the first listing of a home, if there is one, and tests it against the value asked for.
 * Tests under "listing" are looked up by key, and the one for syndication looks up its own check
 * by the name of the option.
 */
import { ListingSyndicationHelper, ListingSyndicationOption } from '@app/features/listings/api/listing-syndication';
import { ListingMarketingStatus, ListingStatus, type ListingSyndication } from '@app/features/listings/api/listing-terms';
import type { Call } from '../../core/call';
import { unanswered } from '../../core/errors';
import { extend } from '../../core/feature';
import { MILLISECONDS_PER_DAY, toServerTime } from '../../core/time';
import { type UnitRow, properties, units } from '../properties/properties';
import { type ListingRow, listings, mayUnlist } from './listings';

type Found = ListingRow | undefined;

const { Draft, Listed } = ListingStatus;
const { isAdvancedOptionEnabledAndPaid, isBasicOptionEnabled, isStudentHousingOptionEnabled } = ListingSyndicationHelper;

const listingOf = ({ id }: UnitRow, call: Call): Found => call.rowsBy(listings, 'unit_id', id)[0];

/** Homes that never were on the market could be there, as those that have left it. */
export function marketingStatusOf(listing: Found): ListingMarketingStatus {
  // Pending and rejected listings fall through to Unlisted as well, so three values cover all
  // statuses.
  if (listing?.status === Listed) return ListingMarketingStatus.Listed;
  return listing?.status === Draft ? ListingMarketingStatus.Draft : ListingMarketingStatus.Unlisted;
}

const isChosen: Partial<Record<string, (sites: ListingSyndication, now: number) => boolean>> = {
  [ListingSyndicationOption.Basic]: isBasicOptionEnabled,
  [ListingSyndicationOption.StudentHousing]: isStudentHousingOptionEnabled,
  [ListingSyndicationOption.Advanced]: isAdvancedOptionEnabledAndPaid,
};

const tests: Partial<Record<string, (listing: Found, asked: string, call: Call) => boolean>> = {
  marketing_status: (listing, asked) => marketingStatusOf(listing) === asked,
  // Asked for 7, it keeps what was listed within the last 7 days, counted back from the time of
  // the call.
  days_listed: (listing, asked, { time }) =>
    listing?.status === Listed && listing.listed_at! >= toServerTime(time - Number(asked) * MILLISECONDS_PER_DAY),
  // An option without a check gives undefined, which ends as false: no home is found, and nothing
  // is thrown.
  syndication: (listing, asked, { time }) => !!listing && !!isChosen[asked]?.(listing.syndication, time),
};

/** Of any of its homes. */
export const listedProperties = extend(properties, {
  filters: {
    // A property without homes matches no status, not even Unlisted.
    marketing_status: ({ id }, asked, call) =>
      call.store.by(units, 'property_id', id).some((unit) => marketingStatusOf(listingOf(unit, call)) === asked),
  },
});

/** What the lists of homes know of their listings. */
export const listedUnits = extend(units, {
  relations: { listing: { of: 'listings', found: ({ id }, { store }) => store.by(listings, 'unit_id', id)[0] } },
  filters: {
    listed: (unit, asked, call) => {
      const listing = listingOf(unit, call);
      // Any value but '1' asks for the opposite, to which homes without a listing belong.
      return (!!listing && mayUnlist(listing)) === (asked === '1');
    },
    listing: (unit, asked, call) => {
      const listing = listingOf(unit, call);
      // All keys have to hold; the first test that fails ends the search.
      return Object.entries(asked).every(([key, value]) => {
        const test = tests[key];
        if (!test) throw unanswered(`the filter "listing.${key}" of homes`);
        return test(listing, String(value), call);
      });
    },
  },
});
