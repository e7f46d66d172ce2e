/**
 * Fixes the values that stand for the type, rooms, features and equipment of a unit. Type,
 * bedrooms and bathrooms are numeric codes with gaps in places, so neither count with them nor
 * renumber them; the others are strings. The labels are kept apart and are keyed by these values.
 */
export enum UnitType {
  Room = 1,
  Apartment = 2,
  Multiplex = 3,
  SingleUnit = 4,
  TownHouse = 5,
  Condo = 6,
  Commercial = 7,
  Storage = 8,
  Parking = 9,
  Suite = 11,
  MobileHome = 12,
  Villa = 14,
  UniversityApartment = 15,
  ResidenceHall = 16,
}

/**
 * The code is one above the number of bedrooms, from Studio at 1 to Nine at 10; 11 stands for ten
 * or more.
 */
export enum Bedrooms {
  Studio = 1,
  One = 2,
  Two = 3,
  Three = 4,
  Four = 5,
  Five = 6,
  Six = 7,
  Seven = 8,
  Eight = 9,
  Nine = 10,
  TenPlus = 11,
}

/**
 * No formula leads from code to count: Two is 5, but TwoPointFive is 7, as 6 is not used. Go
 * through `BathroomLabels`.
 */
export enum Bathrooms {
  Zero = 1,
  ZeroPointFive = 2,
  One = 3,
  OnePointFive = 4,
  Two = 5,
  TwoPointFive = 7,
  Three = 8,
  ThreePointFive = 9,
  Four = 10,
  FourPointFive = 11,
  Five = 12,
  FivePointFive = 13,
  Six = 14,
  SixPointFive = 15,
  Seven = 16,
  SevenPointFive = 17,
  Eight = 18,
  EightPointFive = 19,
  Nine = 20,
  NinePointFive = 21,
  TenPlus = 22,
}

export enum UnitFeature {
  Alarm = 'alarm',
  Furnished = 'furnished',
  Renovated = 'renovated',
  HardwoodFloors = 'hardwood_floors',
  Fireplace = 'fireplace',
  FreshPaint = 'fresh_paint',
  Dishwasher = 'dishwasher',
  WalkInClosets = 'walk_in_closets',
  BalconyDeckPatio = 'balcony_deck_patio',
  Internet = 'internet',
  FencedYard = 'fenced_yard',
  Tile = 'tile',
  Carpet = 'carpet',
  Storage = 'storage',
  Unfurnished = 'unfurnished',
}

export enum CoolingType {
  CentralAir = 'central_air',
  WindowUnit = 'window_unit',
  EvaporativeCooler = 'evaporative_cooler',
  Other = 'other',
  None = 'none',
}

export enum LaundryType {
  InUnit = 'in_unit',
  OnSite = 'on_site',
  HookUps = 'hook_ups',
  Other = 'other',
  None = 'none',
}

/**
 * The value of `CallForAvailability` is 'available', so it cannot be derived from the member's
 * name as the others can.
 */
export enum ParkingType {
  CallForAvailability = 'available',
  Covered = 'covered',
  DedicatedSpot = 'dedicated_spot',
  Driveway = 'driveway',
  Garage = 'garage',
  OnStreet = 'on_street',
  PrivateLot = 'private_lot',
  Other = 'other',
  None = 'none',
}

export enum RoomKind {
  LivingRoom = 'living_room',
  Kitchen = 'kitchen',
  Bathroom = 'bathroom',
  Bedroom = 'bedroom',
  Exterior = 'exterior',
  Other = 'other',
}
