/*
 * Converts a search filter of the partner to the preferences of a renter's profile and back. Kinds
 * of homes go through `kinds`, bathrooms through `bathCounts`, and bedrooms shift by one between
 * count and term. Numbers that aren't set become `null` in both directions.
 */
import { Bathrooms, Bedrooms, UnitType } from '@app/features/properties/api/unit-terms';
import type { SearchPreferences } from './nestora-tenant.api';
import { type DwelioFilter, ListingPropertyType as Kind } from './rental';

/** The partner has more kinds than a preference can hold. */
const kinds: readonly (readonly [Kind, UnitType])[] = [
  [Kind.House, UnitType.SingleUnit],
  [Kind.Apartment, UnitType.Apartment],
  [Kind.TownHome, UnitType.TownHouse],
  [Kind.SingleRoom, UnitType.Room],
  [Kind.Condo, UnitType.Condo],
  [Kind.Multiplex, UnitType.Multiplex],
];

/** Counts by their terms: the partner’s half bath is ours. */
const bathCounts = new Map<number, number>(
  [0, 0.5, 1, 1.5, 2, 2.5, 3, 3.5, 4, 4.5, 5, 5.5, 6, 6.5, 7, 7.5, 8, 8.5, 9, 9.5, 10].map((count, index) => [
    Object.values(Bathrooms).filter((value) => typeof value === 'number')[index] as number,
    count,
  ]),
);

/**
 * Looks a count up by value: 1.5 gives `Bathrooms.OnePointFive`, and one that isn't in the table,
 * such as 12, gives `TenPlus`. The table pairs counts and enum members by position, so a member
 * added in between would shift the pairs after it.
 */
const termOf = (count: number): number => [...bathCounts].find(([, each]) => each === count)?.[0] ?? Bathrooms.TenPlus;
/**
 * Checks for `null` and `undefined` alone, since 0 is a real count: a studio has no bedrooms and
 * would be lost by a plain truth check.
 */
const ifSet = <Value, Result>(value: Value | null | undefined, convert: (value: Value) => Result): Result | null =>
  value === null || value === undefined ? null : convert(value);

/** Between what the search asks for and what a renter’s profile keeps. */
export class DwelioFilterMapper {
  /**
   * A studio's 0 becomes term 1, two bedrooms become term 3, and high counts stop at `TenPlus`. A
   * price or size of 0 is kept as `null`. The fields of an `Address` are spread last and win;
   * `county` is emptied before them, in case the new place names none.
   */
  static transformDwelioFilterToNestora(filter: DwelioFilter & { Address?: object | null }): SearchPreferences {
    const types = filter.PropertyTypes ?? [];
    // One kind of pet is enough for the profile's single flag. The way back sets all three, so a
    // search for cats alone returns as one for cats and dogs.
    const isPetOwner = filter.AreCatsAllowed || filter.AreSmallDogsAllowed || filter.AreLargeDogsAllowed;
    return {
      rentals: kinds.filter(([kind]) => types.includes(kind)).map(([, type]) => type),
      min_bedrooms: ifSet(filter.MinBedrooms, (count) => Math.min(count + 1, Bedrooms.TenPlus)),
      max_bedrooms: ifSet(filter.MaxBedrooms, (count) => Math.min(count + 1, Bedrooms.TenPlus)),
      min_bathrooms: ifSet(filter.MinBathrooms, termOf),
      max_bathrooms: ifSet(filter.MaxBathrooms, termOf),
      min_price: filter.MinPrice || null,
      max_price: filter.MaxPrice || null,
      min_size: filter.MinSquareFeet || null,
      max_size: filter.MaxSquareFeet || null,
      pets_allowed: isPetOwner ? true : null,
      viewport_coordinates: filter.Bounds ?? null,
      // Nothing of another place stays.
      ...(filter.Address && { county: null, ...filter.Address }),
    };
  }

  /**
   * `Bounds` needs exactly four numbers and is copied, so changing the filter's array leaves the
   * preferences as they are.
   */
  static transformNestoraFilterToDwelio(preferences: SearchPreferences): DwelioFilter {
    const { rentals = [], viewport_coordinates: bounds, pets_allowed } = preferences;
    const pets = pets_allowed ? true : null;
    // `||` turns a count of 0 into `null` as well, so no limit is sent for it.
    const baths = (term: number) => bathCounts.get(term) || null;
    return {
      PropertyTypes: kinds.filter(([, type]) => rentals.includes(type)).map(([kind]) => kind),
      MinBedrooms: ifSet(preferences.min_bedrooms, (term) => term - 1),
      MaxBedrooms: ifSet(preferences.max_bedrooms, (term) => term - 1),
      MinBathrooms: ifSet(preferences.min_bathrooms, baths),
      MaxBathrooms: ifSet(preferences.max_bathrooms, baths),
      MinPrice: preferences.min_price || null,
      MaxPrice: preferences.max_price || null,
      MinSquareFeet: preferences.min_size || null,
      MaxSquareFeet: preferences.max_size || null,
      Bounds: bounds?.length === 4 ? [...bounds] : null,
      AreCatsAllowed: pets,
      AreSmallDogsAllowed: pets,
      AreLargeDogsAllowed: pets,
    };
  }
}
