/*
 * Gives the terms of units the text that people read. Each table is a full `Record` over its enum,
 * so a new member without a label fails to compile. Words go through `$localize` as the module
 * loads, so translations must be in place before that; plain numbers stay untranslated.
 */
import { Bathrooms, Bedrooms, CoolingType, LaundryType, ParkingType, RoomKind, UnitFeature, UnitType } from './unit-terms';

/**
 * The keys are numbers, so listing the entries gives them in ascending order, whatever order the
 * lines have, and the keys come out as text.
 */
export const UnitTypeLabels: Record<UnitType, string> = {
  [UnitType.Room]: $localize`Room`,
  [UnitType.Apartment]: $localize`Apartment`,
  [UnitType.Multiplex]: $localize`Multiplex`,
  [UnitType.SingleUnit]: $localize`Single-Family`,
  [UnitType.TownHouse]: $localize`Townhouse`,
  [UnitType.Condo]: $localize`Condo`,
  [UnitType.Commercial]: $localize`Commercial`,
  [UnitType.Storage]: $localize`Storage`,
  [UnitType.Parking]: $localize`Parking Space`,
  [UnitType.Suite]: $localize`Suite`,
  [UnitType.MobileHome]: $localize`Mobile Home`,
  [UnitType.Villa]: $localize`Villa`,
  [UnitType.UniversityApartment]: $localize`University Apartment`,
  [UnitType.ResidenceHall]: $localize`Residence Hall`,
};

/**
 * The stored value is not the number of bedrooms: `Bedrooms.Two` is 3 and shows '2'. Print the
 * label, not the value.
 */
export const BedroomLabels: Record<Bedrooms, string> = {
  [Bedrooms.Studio]: $localize`Studio`,
  [Bedrooms.One]: '1',
  [Bedrooms.Two]: '2',
  [Bedrooms.Three]: '3',
  [Bedrooms.Four]: '4',
  [Bedrooms.Five]: '5',
  [Bedrooms.Six]: '6',
  [Bedrooms.Seven]: '7',
  [Bedrooms.Eight]: '8',
  [Bedrooms.Nine]: '9',
  [Bedrooms.TenPlus]: '10+',
};

/**
 * Here too the value is a code: `Bathrooms.TwoPointFive` is 7 and shows '2.5'. No entry exists for
 * 6, so looking that up gives undefined.
 */
export const BathroomLabels: Record<Bathrooms, string> = {
  [Bathrooms.Zero]: $localize`None`,
  [Bathrooms.ZeroPointFive]: '0.5',
  [Bathrooms.One]: '1',
  [Bathrooms.OnePointFive]: '1.5',
  [Bathrooms.Two]: '2',
  [Bathrooms.TwoPointFive]: '2.5',
  [Bathrooms.Three]: '3',
  [Bathrooms.ThreePointFive]: '3.5',
  [Bathrooms.Four]: '4',
  [Bathrooms.FourPointFive]: '4.5',
  [Bathrooms.Five]: '5',
  [Bathrooms.FivePointFive]: '5.5',
  [Bathrooms.Six]: '6',
  [Bathrooms.SixPointFive]: '6.5',
  [Bathrooms.Seven]: '7',
  [Bathrooms.SevenPointFive]: '7.5',
  [Bathrooms.Eight]: '8',
  [Bathrooms.EightPointFive]: '8.5',
  [Bathrooms.Nine]: '9',
  [Bathrooms.NinePointFive]: '9.5',
  [Bathrooms.TenPlus]: '10+',
};

/**
 * `PropertyHelper.getFeatures` looks features up here and puts the custom ones after them.
 * Furnished and Unfurnished are separate entries, and nothing in this table keeps a unit from
 * having both.
 */
export const UnitFeatureLabels: Record<UnitFeature, string> = {
  [UnitFeature.Alarm]: $localize`Alarm`,
  [UnitFeature.Furnished]: $localize`Furnished`,
  [UnitFeature.Renovated]: $localize`Renovated`,
  [UnitFeature.HardwoodFloors]: $localize`Hardwood floors`,
  [UnitFeature.Fireplace]: $localize`Fireplace`,
  [UnitFeature.FreshPaint]: $localize`Fresh paint`,
  [UnitFeature.Dishwasher]: $localize`Dishwasher`,
  [UnitFeature.WalkInClosets]: $localize`Walk-in closets`,
  [UnitFeature.BalconyDeckPatio]: $localize`Balcony, Deck, Patio`,
  [UnitFeature.Internet]: $localize`Internet`,
  [UnitFeature.FencedYard]: $localize`Fenced yard`,
  [UnitFeature.Tile]: $localize`Tile`,
  [UnitFeature.Carpet]: $localize`Carpet`,
  [UnitFeature.Storage]: $localize`Storage`,
  [UnitFeature.Unfurnished]: $localize`Unfurnished`,
};

/**
 * None is a value of its own, 'none', whereas a unit whose `air_conditioning_type` is null has no
 * entry here. Handle null before the lookup.
 */
export const CoolingTypeLabels: Record<CoolingType, string> = {
  [CoolingType.CentralAir]: $localize`Central air`,
  [CoolingType.WindowUnit]: $localize`Window unit`,
  [CoolingType.EvaporativeCooler]: $localize`Evaporative cooler`,
  [CoolingType.Other]: $localize`Other`,
  [CoolingType.None]: $localize`None`,
};

/**
 * As with cooling, 'none' has a label and null does not.
 */
export const LaundryTypeLabels: Record<LaundryType, string> = {
  [LaundryType.InUnit]: $localize`In-unit`,
  [LaundryType.OnSite]: $localize`On-site`,
  [LaundryType.HookUps]: $localize`Hook-ups`,
  [LaundryType.Other]: $localize`Other`,
  [LaundryType.None]: $localize`None`,
};

/**
 * The keys are strings, so the entries are listed in the order written here, with Other and None
 * at the end.
 */
export const ParkingTypeLabels: Record<ParkingType, string> = {
  [ParkingType.CallForAvailability]: $localize`Call for availability`,
  [ParkingType.Covered]: $localize`Covered`,
  [ParkingType.DedicatedSpot]: $localize`Dedicated Spot`,
  [ParkingType.Driveway]: $localize`Driveway`,
  [ParkingType.Garage]: $localize`Garage`,
  [ParkingType.OnStreet]: $localize`On-street`,
  [ParkingType.PrivateLot]: $localize`Private Lot`,
  [ParkingType.Other]: $localize`Other`,
  [ParkingType.None]: $localize`None`,
};

export const RoomKindLabels: Record<RoomKind, string> = {
  [RoomKind.LivingRoom]: $localize`Living room`,
  [RoomKind.Kitchen]: $localize`Kitchen`,
  [RoomKind.Bathroom]: $localize`Bathroom`,
  [RoomKind.Bedroom]: $localize`Bedroom`,
  [RoomKind.Exterior]: $localize`Exterior`,
  [RoomKind.Other]: $localize`Other`,
};
