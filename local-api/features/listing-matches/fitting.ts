/*
 * Brings together homes on the market and the wishes of renters, and decides which suit which. A
 * listing is first joined with its unit and property, then compared in two steps: the place, and
 * after it kind, rooms, price and pets. One function answers for a single pair and demands that
 * the wish is enabled. The other goes through the wishes that isPublic lets pass and groups the
 * fitting listings by wish.
 */
import { ListingStatus } from '@app/features/listings/api/listing-terms';
import { usStateCode } from '@app/ui/forms/options/us-state.options';
import type { Rows } from '../../core/store';
import { isResting } from '../../core/user';
import { plainName } from '../geocode/zip-codes';
import { type ListingRow, listings } from '../listings/listings';
import { type SearchPreferences, isPublic, searchPreferences } from '../on-boarding/search-preferences';
import { type PropertyRow, type UnitRow, properties, units } from '../properties/properties';

export interface Home {
  readonly listing: ListingRow;
  readonly unit: UnitRow;
  readonly property: PropertyRow;
}

/**
 * Partial, so a field that is missing and one that is null both mean that the renter doesn't mind.
 */
type Wish = Partial<SearchPreferences>;
type Bound = number | null | undefined;

/** Of a home that doesn't say it, nobody knows whether it fits. */
const isWithin = (value: Bound, least: Bound, most: Bound): boolean => {
  // Has to come first: without bounds even an unknown value passes, while the next line turns it
  // down.
  if (least == null && most == null) return true;
  // Both ends belong to the range: a price of 1500 is within 1500 to 1500, but not within 0 to
  // 1499.
  return value != null && value >= (least ?? 0) && value <= (most ?? Infinity);
};

const isSame = (wanted: string | null | undefined, there: string | null | undefined): boolean =>
  !wanted || plainName(wanted) === plainName(there ?? '');

/**
 * A wish without a city fits nowhere, whereas a missing country is not held against a home. States
 * are compared by their codes, so "Texas" finds a home in "TX".
 */
const isAround = ({ city, state, country }: Wish, property: PropertyRow): boolean =>
  !!city &&
  isSame(city, property.city) &&
  isSame(usStateCode(state ?? ''), usStateCode(property.state)) &&
  isSame(country, property.country);

/** Of homes around the place that a renter has named. */
const suits = (wish: Wish, { listing, unit }: Home): boolean =>
  (!wish.rentals?.length || wish.rentals.includes(unit.type)) &&
  isWithin(unit.bedrooms, wish.min_bedrooms, wish.max_bedrooms) &&
  isWithin(unit.bathrooms, wish.min_bathrooms, wish.max_bathrooms) &&
  isWithin(listing.price, wish.min_price, wish.max_price) &&
  (!wish.pets_allowed || !!listing.pets_allowed);

/** Whether a home is what a renter looks for. */
export const fits = (wish: Wish, home: Home): boolean => !!wish.is_enabled && isAround(wish, home.property) && suits(wish, home);

/** On the market, of one landlord or of all. */
export function homesOnMarket(store: Rows, accountId?: number): Home[] {
  const own = accountId === undefined ? store.all(listings) : store.by(listings, 'accountId', accountId);
  // A listing drops out if it isn't listed, its account is resting, or its unit or property can't
  // be found. Whoever gets a Home can therefore rely on all three rows.
  return own.flatMap((listing) => {
    const unit = store.find(units, listing.unit_id);
    const property = store.find(properties, listing.property_id);
    const isOpen = listing.status === ListingStatus.Listed && !isResting(listing.accountId, store);
    return isOpen && unit && property ? { listing, unit, property } : [];
  });
}

/** The renters who look for one of these homes, each with those that fit. */
export function findRenters(store: Rows, homes: readonly Home[]): Map<SearchPreferences, ListingRow[]> {
  const found = new Map<SearchPreferences, ListingRow[]>();
  // Many look in the same town.
  const around = new Map<string, Home[]>();
  for (const wish of store.all(searchPreferences)) {
    if (!isPublic(wish, store)) continue;
    // Made of the very fields of a wish that isAround reads, so wishes with the same key have the
    // same homes around them. Another spelling of a town only costs a second pass. If isAround
    // comes to read more, the key must, too.
    const place = [wish.city, wish.state, wish.country].join();
    if (!around.has(place))
      around.set(
        place,
        homes.filter(({ property }) => isAround(wish, property)),
      );
    const fitting = around.get(place)!.filter((home) => suits(wish, home));
    // Wishes without a fitting home stay out of the map, so no list in it is empty; callers take
    // the first listing without asking.
    if (fitting.length)
      found.set(
        wish,
        fitting.map(({ listing }) => listing),
      );
  }
  return found;
}
