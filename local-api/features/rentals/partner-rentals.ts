/*
 * Builds a fixed catalogue of 4000 invented homes from nothing but their index. A small
 * multiply-and-shift function turns the index into street, house number, kind, bedrooms and price,
 * so a home gets the same values on each run, while its dates follow the month in which the module
 * was loaded. Remainders of the index then decide which homes lack facts, take pets or carry a
 * ribbon. The list is built at the first call and the same objects are handed out from then on, so
 * a caller must copy a home before changing it.
 */
import { type DwelioListing, ListingAmenity as Amenity, ListingPropertyType as Kind } from '@app/features/listings/search/api/rental';
import { MILLISECONDS_PER_HOUR } from '../../core/time';
import { STREETS, TOWNS, houseOn } from '../geocode/towns';

/** Below the address of the API. */
export const PICTURES = '/dwelio/pictures';

/** The partner’s own homes: the same in every store. */
const COUNT = 4000;
/**
 * Ids run from 500001 to 504000. The seeded favorites repeat this first number, so a change here
 * alone would point them at other homes or at none.
 */
const FIRST = 500_001;

/**
 * A kind that is listed twice is drawn from two slots: apartments hold two of the eight.
 */
const kinds = [
  Kind.Apartment,
  Kind.House,
  Kind.Condo,
  Kind.Apartment,
  Kind.TownHome,
  Kind.Multiplex,
  Kind.SingleRoom,
  Kind.UniversityApartment,
];
const names = ['Garden', 'Corner', 'Park', 'Hillside', 'Riverside', 'Station', 'Harbor', 'Orchard', 'Sunset', 'Chapel', 'Mill'];
/**
 * Each kind that can be drawn above needs an entry here, or the title of such a home would end in
 * "undefined".
 */
const titles: Partial<Record<Kind, string>> = {
  [Kind.Apartment]: 'Apartments',
  [Kind.House]: 'House',
  [Kind.Condo]: 'Condo',
  [Kind.TownHome]: 'Townhome',
  [Kind.Multiplex]: 'Duplex',
  [Kind.SingleRoom]: 'Room',
  [Kind.UniversityApartment]: 'Student Flat',
};
const extras = [
  [Amenity.Dishwasher, Amenity.Hardwood, Amenity.WasherDryerInUnit, Amenity.ParkingGarage, Amenity.CentralAir],
  [Amenity.NewPaint, Amenity.Storage, Amenity.WasherDryerOnSite, Amenity.ParkingOnStreet, Amenity.WindowUnit],
  [Amenity.Remodeled, Amenity.UpgradedCounterTops, Amenity.Deck, Amenity.WasherDryerHookUps, Amenity.ParkingDriveway],
  [Amenity.Furnished, Amenity.InternetReady, Amenity.WasherDryerNone, Amenity.ParkingNone, Amenity.AirConditioningNone],
];

/** The same number for the same home, evenly spread. */
const spread = (index: number, step: number, size: number): number => (Math.imul(index + 1, step) >>> 8) % size;

/**
 * Read once, so that all homes count from the same month, even if the process runs on into the
 * next one.
 */
const today = new Date();
/**
 * Midnight UTC on the first of a month. Months beyond December roll over: 11 + 1 becomes January
 * of the next year.
 */
const monthFromNow = (months: number) => Date.UTC(today.getUTCFullYear(), today.getUTCMonth() + months);

function makeRental(index: number): DwelioListing {
  const town = index % TOWNS.length;
  const [city, county, state, zip] = TOWNS[town]!;
  // The unsigned shift keeps the result between 0 and size - 1 even where the 32-bit product is
  // negative, so it can index a list. For index 0 it is 7919 >>> 8 = 30, modulo the number of
  // streets.
  const streetOfTown = spread(index, 7919, STREETS.length);
  const street = STREETS[streetOfTown]!;
  const number = 100 + spread(index, 104_729, 890);
  // Takes the same town, street and number as the address, so that the pin belongs to it.
  const [longitude, latitude] = houseOn(town, streetOfTown, number);
  const propertyType = kinds[spread(index, 1_299_709, kinds.length)]!;
  const beds = propertyType === Kind.SingleRoom ? 0 : spread(index, 15_485_863, 6);
  // Index 0 has 5 bedrooms, 48 steps of 15 and town 0: 690 + 2050 + 720 + 0 = 3460.
  const price = 690 + beds * 410 + spread(index, 32_452_843, 60) * 15 + (town % 5) * 120;
  const listingId = FIRST + index;
  // Some say no more than that they are there.
  const isBare = index % 41 === 7;
  const allowPets = index % 3 > 0;
  // Homes 40 apart share their pictures: 5 and 45 both show "5-0" to "5-3". The picture route
  // accepts one or two digits and a view from 0 to 3, so both ranges have to stay within that.
  const picture = (view: number, title: string) => {
    const url = `${PICTURES}/${index % 40}-${view}`;
    const large = `${url}/large`;
    return {
      id: `${index}-${view}`,
      type: 'photo' as const,
      title,
      url: large,
      smallUrl: `${url}/small`,
      mediumUrl: large,
      largeUrl: large,
    };
  };
  // Index 0 is divisible by 29 and by 4, so its lowest price is 0 and its highest 3460 + 350 =
  // 3810.
  return {
    listingId,
    partnerPropertyId: 900_000 + index,
    tenantFavoriteId: null,
    title: `${names[spread(index, 49_979_687, names.length)]} ${titles[propertyType]}`,
    propertyType,
    address1: `${number} ${street}`,
    city,
    state,
    zip,
    country: county ? 'USA' : 'Canada',
    coordinates: { longitude, latitude },
    listedDateUtc: new Date(monthFromNow(0) - spread(index, 179_424_673, 90 * 24) * MILLISECONDS_PER_HOUR).toISOString(),
    availableDateUtc: isBare ? null : new Date(monthFromNow(1 + (index % 6))).toISOString(),
    minPrice: isBare ? null : index % 29 ? price : 0,
    maxPrice: isBare ? null : price + (index % 4 ? 0 : 350),
    isPerPerson: false,
    currencyCode: county ? 'USD' : 'CAD',
    minBedrooms: beds,
    minBathrooms: 1 + (beds > 1 ? spread(index, 67_867_967, 4) / 2 : 0),
    squareFeet: isBare ? null : 380 + beds * 260 + spread(index, 86_028_121, 20) * 10,
    yearBuilt: isBare ? null : 1925 + spread(index, 15_487_469, 98),
    ribbonText: index % 17 ? null : 'New',
    ribbonColor: index % 17 ? null : '#338033',
    mediaItems: isBare ? [] : [picture(0, 'The house'), picture(1, 'Living room'), picture(2, 'Kitchen'), picture(3, 'Bedroom')],
    description: isBare
      ? null
      : `<p>Close to ${street === 'College Street' ? 'the park' : 'College Street'}, with light from two sides.</p>`,
    amenities: isBare ? [] : extras[index % extras.length]!,
    customAmenities: index % 5 ? [] : ['Bay window'],
    communityCustomAmenities: index % 6 ? [] : ['Bicycle cellar', 'Roof terrace'],
    leaseDuration: index % 7 ? { min: 12, max: index % 2 ? 12 : 24 } : { min: 'monthly', max: 'monthly' },
    deposit: isBare ? null : price,
    allowPets,
    allowCats: allowPets,
    allowSmallDogs: allowPets && index % 2 > 0,
    allowLargeDogs: allowPets && index % 4 === 1,
    allowOtherPets: false,
    petsDeposit: allowPets ? 250 : null,
    petsMonthlyFee: allowPets && index % 2 ? 25 : null,
    petsDescription: null,
    contactName: 'Leasing office',
    contactPhone: '15125550177',
    applicationUrl: null,
    ksListing: null,
  };
}

let made: readonly DwelioListing[] | undefined;

/** Made when somebody first searches. */
export const partnerRentals = (): readonly DwelioListing[] => (made ??= Array.from({ length: COUNT }, (_, index) => makeRental(index)));
