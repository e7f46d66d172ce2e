/** Those that the map draws, and all that is known of Canada: town, county, state, postal code, latitude, longitude. */
export const TOWNS = [
  ['Austin', 'Travis County', 'TX', '78704', 30.25, -97.75],
  ['Houston', 'Harris County', 'TX', '77002', 29.76, -95.37],
  ['San Antonio', 'Bexar County', 'TX', '78205', 29.42, -98.49],
  ['New York', 'New York County', 'NY', '10014', 40.73, -74.01],
  ['Buffalo', 'Erie County', 'NY', '14202', 42.89, -78.88],
  ['Los Angeles', 'Los Angeles County', 'CA', '90012', 34.05, -118.24],
  ['Sacramento', 'Sacramento County', 'CA', '95814', 38.58, -121.49],
  ['Phoenix', 'Maricopa County', 'AZ', '85004', 33.45, -112.07],
  ['Chicago', 'Cook County', 'IL', '60607', 41.88, -87.65],
  ['Denver', 'Denver County', 'CO', '80202', 39.75, -105],
  ['Seattle', 'King County', 'WA', '98104', 47.6, -122.33],
  ['Portland', 'Multnomah County', 'OR', '97205', 45.52, -122.69],
  ['Miami', 'Miami-Dade County', 'FL', '33130', 25.77, -80.2],
  ['Atlanta', 'Fulton County', 'GA', '30303', 33.75, -84.39],
  ['Raleigh', 'Wake County', 'NC', '27601', 35.78, -78.64],
  ['Boston', 'Suffolk County', 'MA', '02108', 42.36, -71.06],
  ['Toronto', '', 'ON', 'M5V 2T6', 43.64, -79.39],
  ['Ottawa', '', 'ON', 'K1P 1J1', 45.42, -75.7],
  ['Vancouver', '', 'BC', 'V6B 1A1', 49.28, -123.11],
  ['Calgary', '', 'AB', 'T2P 1J9', 51.05, -114.07],
  ['Cary', 'Wake County', 'NC', '27511', 35.79, -78.78],
  ['Durham', 'Durham County', 'NC', '27701', 35.99, -78.9],
  ['Charlotte', 'Mecklenburg County', 'NC', '28202', 35.23, -80.84],
] as const;

export const STREETS = [
  ...['Maple Street', 'Oak Avenue', 'Cedar Lane', 'Main Street', 'Park Avenue', 'Washington Street', 'Lake Drive', 'Hillside Road'],
  ...['Church Street', 'Elm Court', 'River Road', 'Lincoln Avenue', 'Sunset Boulevard', 'Willow Way', 'Chestnut Street', 'College Street'],
];

/** In degrees, of one of the four by four blocks that every town has. */
const [HEIGHT, WIDTH] = [0.004, 0.005];
const BLOCKS = 4;

export type Position = [longitude: number, latitude: number];

/** Every other street runs from west to east, the rest from south to north: through its own block, and all of the town. */
function lineOf(town: number, street: number): [Position, Position] {
  const [, , , , latitude, longitude] = TOWNS[town]!;
  const [row, column] = [street % BLOCKS, Math.floor(street / BLOCKS)];
  const side = (place: number) => (place < BLOCKS / 2 ? 0.25 : 0.75);
  if (row % 2 === column % 2) {
    const north = latitude + (row - 1 + side(column)) * HEIGHT;
    return [
      [longitude, north],
      [longitude + BLOCKS * WIDTH, north],
    ];
  }
  const east = longitude + (column + side(row)) * WIDTH;
  return [
    [east, latitude - HEIGHT],
    [east, latitude + (BLOCKS - 1) * HEIGHT],
  ];
}

/** For a map. */
export const townsOnMap = () =>
  TOWNS.map(([name], town) => ({
    name,
    middle: middleOf(town),
    streets: STREETS.map((street, index) => ({ name: street, line: lineOf(town, index) })),
  }));

export const middleOf = (town: number): Position => {
  const [, , , , latitude, longitude] = TOWNS[town]!;
  // Without the noise of their sums: maps get thousands of them.
  return [longitude + (BLOCKS / 2) * WIDTH, latitude + (BLOCKS / 2 - 1) * HEIGHT].map((degrees) => Number(degrees.toFixed(4))) as Position;
};

/** Of a house, in the block of its street. */
export function houseOn(town: number, street: number, number: number): Position {
  const [, , , , latitude, longitude] = TOWNS[town]!;
  const [row, column] = [street % BLOCKS, Math.floor(street / BLOCKS)];
  const along = (number % 100) / 100;
  const [[west, south], [east]] = lineOf(town, street);
  return west === east ? [west, latitude + (row - 1 + along) * HEIGHT] : [longitude + (column + along) * WIDTH, south];
}
