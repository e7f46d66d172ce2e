/*
 * Builds the property and unit rows that three accounts start with. The lists describe each
 * property together with its units, in short form; propertySeeds and unitSeeds both walk the same
 * portfolios, one taking the property's own values and the other its units. What an entry leaves
 * out comes from emptyProperty or emptyUnit. Unit ids are computed from the property's id and the
 * unit's place in its list, so moving a unit or putting one in between renumbers those after it,
 * and with them whatever refers to units by id.
 */
import { Country } from '@app/core/model/country';
import { CommunityAmenity, PropertyManagementStatus, PropertyType } from '@app/features/properties/api/property-terms';
import { Bathrooms, Bedrooms, CoolingType, LaundryType, ParkingType, UnitFeature, UnitType } from '@app/features/properties/api/unit-terms';
import { seeds } from '../../core/feature';
import { type PropertyRow, type UnitRow, emptyProperty, emptyUnit, properties, units } from './properties';

/**
 * Name and type must be given; any other column left out keeps its value from emptyUnit, unless a
 * helper below fills it.
 */
type SeededUnit = Partial<UnitRow> & Pick<UnitRow, 'name' | 'type'>;

/**
 * A property row plus two entries that become something else: town is split into city, state and
 * zip, and units turns into rows of its own table. Of archived_at only its presence counts: any
 * text, such as 'yes', is replaced by a seeded time and also makes the status NotActive.
 */
interface SeededProperty extends Partial<PropertyRow> {
  /**
   * Required, since unit ids are built from it: the unit at index i gets id * 100 + i + 1, so the
   * only unit of property 7 is 701. Ids must differ across all three lists, which fill one table.
   * More than 100 units would run into the next property's numbers: the 101st of property 5 would
   * be 601.
   */
  readonly id: number;
  readonly name: string;
  readonly address1: string;
  /** City, state, zip. */
  readonly town: readonly [string, string, string];
  /** A single one is the property's only unit. */
  readonly units: SeededUnit | readonly SeededUnit[];
}

/**
 * The towns are tuples by "as const"; as plain arrays of strings they would not fit the three
 * places that town asks for.
 */
const austin = ['Austin', 'TX', '78704'] as const;
const raleigh = ['Raleigh', 'NC', '27601'] as const;
const sacramento = ['Sacramento', 'CA', '95814'] as const;
const denver = ['Denver', 'CO', '80202'] as const;
const chicago = ['Chicago', 'IL', '60607'] as const;
const miami = ['Miami', 'FL', '33130'] as const;
/**
 * Town holds no country, and propertySeeds takes the USA and dollars unless told otherwise, so a
 * property here has to give its own country and currency, as 104 does.
 */
const london = ['London', 'England', 'NW1 9LR'] as const;

const { One, Two, Three, Four } = Bedrooms;
/**
 * What houses and the town houses of property 106 have in common. Spread before the particular
 * values, so each of these can still be replaced.
 */
const home = { laundry_type: LaundryType.InUnit, air_conditioning_type: CoolingType.CentralAir };

/** Size in square metres, then the rent. */
const unit = (name: string, type: UnitType, size: number, price: number, more: Partial<UnitRow> = {}): SeededUnit => ({
  name,
  type,
  size,
  price,
  deposit: type === UnitType.Parking ? null : price,
  ...more,
});

/**
 * A whole house as one unit named '1', to be given without an array so that its property becomes a
 * Single. The values in more are spread last and win over the defaults: two bathrooms, a garage
 * and what home holds. The deposit equals the rent, as unit sets it.
 */
const house = (size: number, price: number, bedrooms: Bedrooms, more: Partial<UnitRow> = {}): SeededUnit =>
  unit('1', UnitType.SingleUnit, size, price, { ...home, bedrooms, bathrooms: Bathrooms.Two, parking_type: ParkingType.Garage, ...more });

/**
 * An apartment with one bathroom and laundry on site, unless more says otherwise: unit 12801
 * replaces the laundry with InUnit. Air conditioning and parking are not set here and stay as in
 * emptyUnit.
 */
const flat = (name: string, size: number, price: number, bedrooms: Bedrooms, more: Partial<UnitRow> = {}): SeededUnit =>
  unit(name, UnitType.Apartment, size, price, { bedrooms, bathrooms: Bathrooms.One, laundry_type: LaundryType.OnSite, ...more });

/** Twenty floors with three flats each, the topmost still empty. */
const tower = Array.from({ length: 60 }, (_, index) => {
  // Three neighbouring indexes share a floor, and the remainder picks letter, size, rent and
  // bedrooms. Index 0 gives 1A with size 48, rent 1670 and one bedroom; index 59 gives 20C with
  // size 80, rent 1650 + 900 + 400 = 2950 and three bedrooms. As units of property 103 they get
  // the ids 10301 and 10360.
  const [floor, side] = [Math.floor(index / 3) + 1, index % 3];
  return flat(`${floor}${'ABC'[side]}`, 48 + side * 16, 1650 + side * 450 + floor * 20, [One, Two, Three][side]!);
});

/**
 * Belongs to account 1. Single houses stand beside two properties with several units, 5 and 6,
 * whose units get the ids 501 to 504 and 601 to 603. The seeded visits point to 101 and 201, the
 * only units of the first two.
 */
const landlords: readonly SeededProperty[] = [
  {
    id: 1,
    name: 'Linden House',
    address1: '14 Linden Road',
    town: austin,
    year: 1998,
    mls: 4_402_113,
    amenities: [CommunityAmenity.NearPark],
    units: house(142, 2650, Four, {
      features: [UnitFeature.HardwoodFloors, UnitFeature.FencedYard, UnitFeature.Fireplace],
      description: '<p>A quiet family home with a garden, two minutes from the park.</p>',
    }),
  },
  { id: 2, name: 'Garden Cottage', address1: '9 Willow Way', town: austin, year: 1956, units: house(74, 1580, Three) },
  { id: 3, name: 'Station Loft', address1: '212 Main Street', town: miami, units: unit('1', UnitType.Condo, 88, 1990, { bedrooms: Two }) },
  // Somebody has mistyped its ZIP code, which lies in another state.
  {
    id: 4,
    name: 'Lakeside Villa',
    address1: '5 Lake Drive',
    town: ['Chicago', 'IL', '80202'],
    units: unit('1', UnitType.Villa, 260, 5400),
  },
  {
    id: 5,
    name: 'Birch Court',
    address1: '88 Birch Street',
    town: austin,
    year: 1987,
    amenities: [CommunityAmenity.Bbq, CommunityAmenity.OnSiteLaundry],
    units: [flat('1', 62, 1320, Two), flat('2', 62, 1320, Two), flat('3', 75, 1480, Three), flat('4', 75, 1480, Three)],
  },
  {
    id: 6,
    name: 'Corner House',
    address1: '301 Church Street',
    town: denver,
    units: [unit('Shop', UnitType.Commercial, 90, 2800), flat('Upper floor', 80, 1700, Three), unit('Yard', UnitType.Parking, 12, 90)],
  },
  { id: 7, name: 'Old Mill Cabin', address1: '2 River Road', town: denver, units: house(55, 900, Two), archived_at: 'yes' },
];

/**
 * Belongs to account 2 and covers the rarer shapes. An array makes a property Multi whatever its
 * length, so 105 is Multi without a unit and 111 with just one. In 102 size and bedrooms alternate
 * while the rent climbs by 35: 4B at index 7 has size 68 + 14 = 82, rent 1450 + 245 = 1695, three
 * bedrooms and the id 10208.
 */
const managed: readonly SeededProperty[] = [
  {
    id: 101,
    name: 'Oak House',
    address1: '27 Oak Avenue',
    town: austin,
    year: 2004,
    amenities: [CommunityAmenity.NearPark],
    units: house(168, 3100, Four, { features: [UnitFeature.Dishwasher, UnitFeature.FencedYard] }),
  },
  {
    id: 102,
    name: 'Maple Court',
    address1: '410 Maple Street',
    town: austin,
    year: 1994,
    mls: 5_510_278,
    amenities: [CommunityAmenity.Elevator, CommunityAmenity.OnSiteLaundry, CommunityAmenity.Bbq],
    custom_amenities: ['Bicycle cellar'],
    units: ['1A', '1B', '2A', '2B', '3A', '3B', '4A', '4B'].map((name, index) =>
      flat(name, 68 + (index % 2) * 14, 1450 + index * 35, index % 2 ? Three : Two),
    ),
  },
  { id: 103, name: 'Harbor Tower', address1: '1 Harbor Plaza', town: chicago, year: 2016, units: tower },
  {
    id: 104,
    name: 'Camden Mews',
    address1: '18 Camden Mews',
    town: london,
    country: Country.UnitedKingdom,
    currency: 'GBP',
    units: [flat('1', 51, 1900, Two), flat('2', 51, 1900, Two), flat('3', 66, 2350, Three), unit('4', UnitType.Suite, 38, 1500)],
  },
  { id: 105, name: 'Willow Park', address1: '700 Willow Way', town: sacramento, units: [] },
  {
    id: 106,
    name: 'Cedar Row',
    address1: '12 Cedar Lane',
    town: raleigh,
    year: 2011,
    units: ['12', '14', '16', '18', '20'].map((name) =>
      unit(name, UnitType.TownHouse, 118, 1980, { ...home, bedrooms: Three, bathrooms: Bathrooms.TwoPointFive }),
    ),
  },
  {
    id: 107,
    name: 'Foundry Lofts',
    address1: '55 Foundry Street',
    town: denver,
    year: 1926,
    units: ['101', '102', '201', '202', '301', '302'].map((name) => flat(name, 92, 2150, Two)),
  },
  {
    id: 108,
    name: 'Kestrel Yard',
    address1: '900 Industrial Way',
    town: chicago,
    units: [
      unit('Hall A', UnitType.Commercial, 420, 6200),
      unit('Hall B', UnitType.Commercial, 380, 5700),
      unit('Store 1', UnitType.Storage, 18, 160),
      unit('Store 2', UnitType.Storage, 18, 160),
      unit('Space 1', UnitType.Parking, 12, 95),
    ],
  },
  {
    id: 109,
    name: 'Marigold Hall',
    address1: '3 College Street',
    town: raleigh,
    amenities: [CommunityAmenity.FitnessCenter],
    units: [
      unit('Room 1', UnitType.Room, 14, 620),
      unit('Room 2', UnitType.ResidenceHall, 16, 650),
      unit('Flat 3', UnitType.UniversityApartment, 44, 1150, { bedrooms: Two }),
      unit('Flat 4', UnitType.UniversityApartment, 44, 1150, { bedrooms: Two }),
    ],
  },
  {
    id: 110,
    name: 'The Residences at Upper Hillside Road and Old Reservoir Park, Second Building',
    address1: '2040 Hillside Road',
    town: austin,
    units: [flat('1', 70, 1500, Two), flat('2', 70, 1500, Two), flat('3', 70, 1500, Two)],
  },
  {
    id: 111,
    name: 'Juniper Duplex',
    address1: '77 Juniper Lane',
    town: sacramento,
    units: [unit('Left', UnitType.Multiplex, 96, 2300)],
  },
  {
    id: 112,
    name: '12 Pine Ridge',
    address1: '12 Pine Ridge',
    town: raleigh,
    units: house(135, 2050, Four, { insurance_is_construction_type_masonry: false }),
  },
  { id: 113, name: 'Magnolia Cottage', address1: '48 Magnolia Street', town: raleigh, units: house(92, 1640, Three) },
  { id: 114, name: 'Capitol Bungalow', address1: '1620 Capitol Avenue', town: sacramento, units: house(110, 2480, Three) },
  {
    id: 115,
    name: 'Almond Grove Home',
    address1: '8 Almond Grove',
    town: sacramento,
    units: unit('1', UnitType.MobileHome, 64, 1100, { insurance_is_mobile_home: true }),
  },
  { id: 116, name: 'Bluebonnet House', address1: '519 Bluebonnet Lane', town: austin, units: house(150, 2800, Four) },
  {
    id: 117,
    name: 'Cypress Townhome',
    address1: '31 Cypress Court',
    town: austin,
    units: unit('1', UnitType.TownHouse, 120, 2250, { bedrooms: Three }),
  },
  {
    id: 118,
    name: 'Elm Street Condo',
    address1: '640 Elm Street',
    town: denver,
    units: unit('1', UnitType.Condo, 71, 1820, { bedrooms: Two }),
  },
  { id: 119, name: 'Fairview House', address1: '16 Fairview Road', town: denver, units: house(138, 2700, Four) },
  { id: 120, name: 'Goldfinch House', address1: '73 Goldfinch Way', town: chicago, units: house(125, 2350, Three) },
  { id: 121, name: 'Hawthorn House', address1: '210 Hawthorn Drive', town: chicago, units: house(160, 2900, Four) },
  { id: 122, name: 'Ivy Cottage', address1: '6 Ivy Close', town: austin, units: house(68, 1390, Two) },
  { id: 123, name: 'Lincoln Studio', address1: '1188 Lincoln Avenue', town: chicago, units: flat('1', 34, 1150, Bedrooms.Studio) },
  { id: 124, name: 'Park Avenue Suite', address1: '430 Park Avenue', town: denver, units: unit('1', UnitType.Suite, 46, 1400) },
  {
    id: 125,
    name: 'Vineyard Villa',
    address1: '3 Vineyard Road',
    town: sacramento,
    units: unit('1', UnitType.Villa, 280, 6900, { bedrooms: Bedrooms.Five }),
  },
  { id: 126, name: 'Quarry House', address1: '95 Quarry Road', town: raleigh, units: house(100, 1500, Three), archived_at: 'yes' },
  {
    id: 127,
    name: 'Riverside Flats',
    address1: '40 River Road',
    town: denver,
    units: [flat('1', 60, 1250, Two), flat('2', 60, 1250, Two)],
    archived_at: 'yes',
  },
  {
    id: 128,
    name: 'Station Loft',
    address1: '212 Station Street',
    town: miami,
    units: flat('1', 58, 1750, One, { laundry_type: LaundryType.InUnit }),
  },
];

/**
 * Belongs to account 8. The apartments of 202 give no bedrooms or bathrooms, so these stay as in
 * emptyUnit.
 */
const dormly: readonly SeededProperty[] = [
  { id: 201, name: 'Birch House', address1: '11 Campus Road', town: austin, units: house(95, 1700, Three) },
  {
    id: 202,
    name: 'Campus Court',
    address1: '25 College Street',
    town: austin,
    units: ['1', '2', '3'].map((name) => unit(name, UnitType.UniversityApartment, 40, 980)),
  },
];

/** Who has them, by the id of the account. */
const portfolios = [
  [1, landlords],
  [2, managed],
  [8, dormly],
] as const;

/**
 * The spread of property comes last, so that an entry's own values win over the defaults, such as
 * GBP over USD for 104. For that reason units, town and archived_at are taken out first: otherwise
 * the mark 'yes' would overwrite the computed time. The creation time is spread by the id, from 0
 * to 359 steps back: property 1 gets -37, and 101 gets -(3737 % 360) = -137.
 */
export const propertySeeds = seeds(properties, (seeded) =>
  portfolios.flatMap(([accountId, seededProperties]) =>
    seededProperties.map(({ units: several, town: [city, state, zip], archived_at, ...property }) => ({
      ...emptyProperty,
      accountId,
      // Over the last year.
      created_at: seeded.time(-((property.id * 37) % 360)),
      city,
      state,
      zip,
      country: Country.USA,
      currency: 'USD',
      type: Array.isArray(several) ? PropertyType.Multi : PropertyType.Single,
      property_status: archived_at ? PropertyManagementStatus.NotActive : PropertyManagementStatus.Active,
      archived_at: archived_at ? seeded.time(-60) : null,
      ...property,
    })),
  ),
);

/** The units of property 102 begin with 10201. */
export const unitSeeds = seeds(units, () =>
  portfolios.flatMap(([accountId, seededProperties]) =>
    seededProperties.flatMap(({ id, units: several }) =>
      [several].flat().map((seededUnit, index) => ({
        ...emptyUnit,
        accountId,
        id: id * 100 + index + 1,
        property_id: id,
        ...seededUnit,
      })),
    ),
  ),
);
