/*
 * Translates the partner's amenity words into our own terms and back, by four tables keyed by
 * amenity. Reading a listing looks words up in these tables; describing a home searches the same
 * tables backwards, so one entry serves both directions and its place in the table can matter.
 * Features may be many, while laundry, parking and cooling come down to one term or null. Pets and
 * lease length need no table, as they are worked out from separate fields of the listing.
 */
import { CoolingType, LaundryType, ParkingType, UnitFeature } from '@app/features/properties/api/unit-terms';
import { LeaseLengthType, UnitPetType } from '../../api/listing-terms';
import { type DwelioListing, ListingAmenity as Amenity, type LeaseDuration } from './rental';

/**
 * Partial, because a table holds just the amenities of its own group; a lookup can give undefined.
 */
type Terms<Term> = Partial<Record<Amenity, Term>>;

/**
 * A null type matches no entry of its table, so it adds no amenity.
 */
interface KnownHome {
  readonly features: readonly UnitFeature[];
  readonly laundry_type: LaundryType | null;
  readonly parking_type: ParkingType | null;
  readonly air_conditioning_type: CoolingType | null;
}

/**
 * Order matters where two words share a term: for Renovated, wordFor takes the later entry, so
 * Remodeled is sent and not UpgradedCounterTops.
 */
const features: Terms<UnitFeature> = {
  [Amenity.Dishwasher]: UnitFeature.Dishwasher,
  [Amenity.Tile]: UnitFeature.Tile,
  [Amenity.Fireplace]: UnitFeature.Fireplace,
  [Amenity.Storage]: UnitFeature.Storage,
  [Amenity.WalkInClosets]: UnitFeature.WalkInClosets,
  [Amenity.Alarm]: UnitFeature.Alarm,
  [Amenity.FencedYard]: UnitFeature.FencedYard,
  [Amenity.InternetReady]: UnitFeature.Internet,
  [Amenity.Hardwood]: UnitFeature.HardwoodFloors,
  [Amenity.NewCarpet]: UnitFeature.Carpet,
  [Amenity.NewPaint]: UnitFeature.FreshPaint,
  [Amenity.Deck]: UnitFeature.BalconyDeckPatio,
  [Amenity.Furnished]: UnitFeature.Furnished,
  [Amenity.Unfurnished]: UnitFeature.Unfurnished,
  [Amenity.UpgradedCounterTops]: UnitFeature.Renovated,
  [Amenity.Remodeled]: UnitFeature.Renovated,
};
const laundries: Terms<LaundryType> = {
  [Amenity.WasherDryerInUnit]: LaundryType.InUnit,
  [Amenity.WasherDryerOnSite]: LaundryType.OnSite,
  [Amenity.WasherDryerHookUps]: LaundryType.HookUps,
  [Amenity.WasherDryerOther]: LaundryType.Other,
  [Amenity.WasherDryerNone]: LaundryType.None,
};
const parkings: Terms<ParkingType> = {
  [Amenity.ParkingGarage]: ParkingType.Garage,
  [Amenity.ParkingOnStreet]: ParkingType.OnStreet,
  [Amenity.ParkingDedicatedSpot]: ParkingType.DedicatedSpot,
  [Amenity.ParkingDriveway]: ParkingType.Driveway,
  [Amenity.ParkingCovered]: ParkingType.Covered,
  [Amenity.ParkingPrivateLot]: ParkingType.PrivateLot,
  [Amenity.ParkingCallForAvailability]: ParkingType.CallForAvailability,
  [Amenity.ParkingOther]: ParkingType.Other,
  [Amenity.ParkingNone]: ParkingType.None,
};
const coolings: Terms<CoolingType> = {
  [Amenity.CentralAir]: CoolingType.CentralAir,
  [Amenity.WindowUnit]: CoolingType.WindowUnit,
  [Amenity.EvaporativeCooler]: CoolingType.EvaporativeCooler,
  [Amenity.AirConditioningOther]: CoolingType.Other,
  [Amenity.AirConditioningNone]: CoolingType.None,
};

/** Of its group, the first one counts. */
const firstOf = <Term>(terms: Terms<Term>, amenities: readonly Amenity[]): Term | null => {
  // The order of the listing decides, not that of the table: ParkingCovered before ParkingGarage
  // gives Covered.
  const found = amenities.find((amenity) => amenity in terms);
  // The test is on the word and not on its term, so a term whose value is 0 would still be
  // returned.
  return found ? terms[found]! : null;
};

/** The partner’s word for one of ours; of several, the last one is the plainest. */
const wordFor = <Term>(terms: Terms<Term>, wanted: Term | null): Amenity[] =>
  (Object.keys(terms) as Amenity[]).filter((amenity) => terms[amenity] === wanted).slice(-1);

/** The partner’s words as our own terms, whose labels pages have, and back. */
export class DwelioConverter {
  /**
   * Words of other groups fall away through the empty array. The set keeps a term from showing
   * twice: UpgradedCounterTops and Remodeled together give Renovated once.
   */
  static getFeatures = (amenities: readonly Amenity[]): UnitFeature[] => [
    ...new Set(amenities.flatMap((amenity) => features[amenity] ?? [])),
  ];
  static getLaundry = (amenities: readonly Amenity[]) => firstOf(laundries, amenities);
  static getParking = (amenities: readonly Amenity[]) => firstOf(parkings, amenities);
  static getCooling = (amenities: readonly Amenity[]) => firstOf(coolings, amenities);

  /** What wasn't answered is left out. */
  static getAmenities = (home: KnownHome): Amenity[] => [
    ...home.features.flatMap((feature) => wordFor(features, feature)),
    ...wordFor(laundries, home.laundry_type),
    ...wordFor(parkings, home.parking_type),
    ...wordFor(coolings, home.air_conditioning_type),
  ];

  static getPets({ allowCats, allowLargeDogs, allowOtherPets, allowSmallDogs }: DwelioListing): UnitPetType[] {
    const allowed = [
      [allowCats, UnitPetType.Cat],
      [allowSmallDogs, UnitPetType.SmallDog],
      [allowLargeDogs, UnitPetType.LargeDog],
      [allowOtherPets, UnitPetType.Other],
    ] as const;
    // flatMap drops the empty arrays, so a home that allows cats and small dogs gives Cat and
    // SmallDog, in the order above.
    return allowed.flatMap(([isAllowed, pet]) => (isAllowed ? pet : []));
  }

  /**
   * A listing's leaseDuration can be null, so callers have to check before they pass it here.
   */
  static getLeaseLength({ min, max }: { min: LeaseDuration; max: LeaseDuration }) {
    const type =
      min === 'monthly' ? LeaseLengthType.Monthly : typeof min === 'number' ? LeaseLengthType.MinMax : LeaseLengthType.ContactForDetails;
    // The type follows from min alone, while each end becomes months on its own: min 6 with max
    // 'monthly' gives MinMax, 6 and null.
    const months = (duration: LeaseDuration) => (typeof duration === 'number' ? duration : null);
    return { type, min_months: months(min), max_months: months(max) };
  }
}
