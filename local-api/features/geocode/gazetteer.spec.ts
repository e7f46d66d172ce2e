import { findPlace, searchPlaces } from './gazetteer';
import { positionOf, townsOnMap } from './towns';

it('every address that the search finds lies on its street', () => {
  const streets = townsOnMap().flatMap((town) => town.streets.map((street) => ({ town: town.name, ...street })));
  for (const { place_id } of searchPlaces('12 denver')) {
    const { street_number, street_name, locality, state_code } = findPlace(place_id)!;
    const [x, y] = positionOf({ address1: `${street_number} ${street_name}`, city: locality, state: state_code })!;
    const [[west, south], [east, north]] = streets.find(({ name, town }) => name === street_name && town === locality)!.line;
    expect(x >= west && x <= east && y >= south && y <= north).toBe(true);
  }
});

it('places an unknown street in the middle of its town, and an unknown town nowhere', () => {
  expect(positionOf({ address1: '1 Harbor Plaza', city: 'Chicago', state: 'IL' })).toEqual(
    townsOnMap().find(({ name }) => name === 'Chicago')!.middle,
  );
  expect(positionOf({ city: 'Nowhere', state: 'IL' })).toBeUndefined();
});
