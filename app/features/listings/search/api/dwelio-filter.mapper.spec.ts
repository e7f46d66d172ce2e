/*
 * Takes each set of preferences through the mapper to a search and back again, and compares both
 * results with what the table expects.
 */
import { Bathrooms, Bedrooms, UnitType } from '@app/features/properties/api/unit-terms';
import { DwelioFilterMapper } from './dwelio-filter.mapper';
import { ListingPropertyType } from './rental';

it.each([
  [
    { min_bedrooms: Bedrooms.Studio, max_bedrooms: Bedrooms.Two },
    { MinBedrooms: 0, MaxBedrooms: 2 },
  ],
  [
    { min_bathrooms: Bathrooms.OnePointFive, max_bathrooms: Bathrooms.Five },
    { MinBathrooms: 1.5, MaxBathrooms: 5 },
  ],
  [{ rentals: [UnitType.Condo, UnitType.Villa] }, { PropertyTypes: [ListingPropertyType.Condo] }],
  [{ pets_allowed: true }, { AreCatsAllowed: true, AreSmallDogsAllowed: true, AreLargeDogsAllowed: true }],
])('what a renter keeps as %o is searched as %o, and kept again', (preferences, filter) => {
  const searched = DwelioFilterMapper.transformNestoraFilterToDwelio(preferences);
  expect(searched).toMatchObject(filter);
  // Kinds are compared apart because they don't all survive the trip: the mapper's table has no
  // villa, so `[Condo, Villa]` is searched as condo and comes back as `[Condo]`.
  const { rentals, ...kept } = preferences as { rentals?: number[] };
  expect(DwelioFilterMapper.transformDwelioFilterToNestora(searched)).toMatchObject({
    ...kept,
    ...(rentals && { rentals: [UnitType.Condo] }),
  });
});
