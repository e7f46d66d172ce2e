/*
 * Checks the address search as a user meets it: what is offered first for a typed text, whether an
 * offered address can be found again by its id, and where a home lands on the map. The id of a
 * place is its formatted address, so searchPlaces and findPlace have to agree on how one is
 * written. The localize import stands first because it sets up the global $localize, which has to
 * exist before modules that use it are loaded.
 */
import '@angular/localize/init';
import { findPlace, searchPlaces } from './gazetteer';
import { positionOf } from './positions';
import { townsOnMap } from './towns';
import { findZipCode } from './zip-codes';

const placeIds = (text: string) => searchPlaces(text).map(({ place_id }) => place_id);

it('every address that the search finds in a drawn town lies on its street, and all are found by their id', () => {
  // The town's name is kept with each street, since the same street names run through every town
  // and a name alone wouldn't tell which line is meant.
  const streets = townsOnMap().flatMap((town) => town.streets.map((street) => ({ town: town.name, ...street })));
  for (const id of [...placeIds('12 maple'), ...placeIds('12 sunset')]) {
    const { street_number, street_name, locality, state_code, formatted_address } = findPlace(id)!;
    const [x, y] = positionOf({ address1: `${street_number} ${street_name}`, city: locality, state: state_code })!;
    const [[west, south], [east, north]] = streets.find(({ name, town }) => name === street_name && town === locality)!.line;
    // Comparing the pair checks two things at once: the home lies within the bounds of its street,
    // and the address written anew equals its id. A failure also shows which address it was.
    expect([x >= west && x <= east && y >= south && y <= north, formatted_address]).toEqual([true, id]);
  }
});

// Take "12 oak portland 041": without a whole ZIP code or a state it isn't an address yet, so the
// street search answers. It reads 12 as the house number, "oak" as the street and the rest as the
// town, where 041 picks 04101. "10128" alone is a known ZIP code and so no house number.
it.each([
  ['boise', 'Maple Street, Boise, ID 83701, USA'],
  ['12 oak portland 041', '12 Oak Avenue, Portland, ME 04101, USA'],
  ['st. louis', 'Maple Street, Saint Louis, MO 63105, USA'],
  ['mt vernon ny', 'Maple Street, Mount Vernon, NY 10550, USA'],
  ['East Hampton, N.Y.', 'Maple Street, East Hampton, NY 11937, USA'],
  ['Kāneʻohe', 'Maple Street, Kaneohe, HI 96744, USA'],
  ['main street', 'Main Street, Austin, TX 78704, USA'],
  ['lincoln', 'Maple Street, Lincoln, NE 68501, USA'],
  ['12 lincoln', '12 Lincoln Avenue, Austin, TX 78704, USA'],
  ['10128', 'Maple Street, New York, NY 10128, USA'],
  // As typed. Of its several ZIP codes, a town alone doesn't say the right one.
  ['500 Commerce St, Dallas, Texas', '500 Commerce St, Dallas, TX, USA'],
  ['500 Commerce St dallas tx 75202', '500 Commerce St, Dallas, TX 75202, USA'],
  ['9 Elm Place, 02215', '9 Elm Place, Boston, MA 02215, USA'],
  ['1 Vine Street, Hollywood, CA 90028', '1 Vine Street, Los Angeles, CA 90028, USA'],
  ['100 King Street, Toronto, on m5v 2t6', '100 King Street, Toronto, ON M5V 2T6, Canada'],
  // The ZIP code lies in another state.
  ['500 Commerce St, Dallas, TX 04101', undefined],
])('whoever types "%s" is offered "%s" first', (typed, expected) => {
  // With no result the first entry is undefined, which is what the row with contradicting state
  // and ZIP code expects.
  expect(placeIds(typed)[0]).toBe(expected);
});

it('a home without a drawn street stands near the middle of its ZIP code, apart from others, or of its town', () => {
  // The straight distance between a home and the middle of a ZIP code, in the units of the map's
  // positions. Both have to be found, or the test fails here.
  const near = (home: Parameters<typeof positionOf>[0], zip: string) => {
    const [[x, y], [middleX, middleY]] = [positionOf(home)!, findZipCode(zip)!.middle];
    return Math.hypot(x - middleX, y - middleY);
  };
  // Written on purpose in another way than the tables: a small letter in the town, the state in
  // full and a ZIP code with its four-digit ending.
  const home = { address1: '500 Commerce Street', city: 'dallas', state: 'Texas', zip: '75202-1234' };
  expect(near(home, '75202')).toBeLessThan(0.02);
  expect(positionOf(home)).not.toEqual(positionOf({ ...home, address1: '501 Commerce Street' }));
  // Without a street there is nothing to set the home apart by, so it stands exactly in the
  // middle.
  expect(near({ ...home, address1: undefined }, '75202')).toBe(0);
  // It belongs to Maine.
  expect(near({ ...home, zip: '04101' }, '75201')).toBeLessThan(0.02);
  expect(positionOf({ city: 'Nowhere', state: 'IL' })).toBeUndefined();
});

// Not each name ends in "County": parishes, independent cities and municipalities keep their own
// word, and "James City County" isn't to be taken for a city.
it.each([
  ['27587', 'Wake County'],
  ['70112', 'Orleans Parish'],
  ['21201', 'Baltimore City'],
  ['23185', 'James City County'],
  ['99501', 'Anchorage Municipality'],
])('%s lies in %s', (zip, county) => {
  expect(findZipCode(zip)?.county).toBe(county);
});
