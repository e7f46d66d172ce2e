import { Country } from '@app/core/model/country';
import { routes } from '../../core/feature';
import { wordsIn } from '../../core/words';
import { MOST_SIGNS, findTowns, streetAt } from './gazetteer';
import type { Position } from './towns';
import { type Town, frameOf, nearestZipCode } from './zip-codes';

const nameOf = ({ country, name, state }: Town): string => `${name}, ${state}, ${country === Country.USA ? 'United States' : 'Canada'}`;

const feature = (town: Town, type: string, text: string, more: object = {}) => {
  const { middle, zip } = town.codes[0]!;
  return { id: `${type}.${zip}`, place_type: [type], text, place_name: nameOf(town), center: middle, bbox: frameOf(town), ...more };
};

const placeOf = (town: Town) => feature(town, 'place', town.name);

/** The nearest town, with a street of it. */
function placesAt(position: Position) {
  const code = nearestZipCode(position);
  if (!code) return [];
  const { town, zip } = code;
  const [street, country] = [streetAt(position), town.country.toLowerCase()];
  return [
    feature(town, 'address', street, { place_name: `${street}, ${nameOf(town)}` }),
    placeOf(town),
    feature(town, 'postcode', zip),
    feature(town, 'region', town.state, { properties: { short_code: `${town.country}-${town.state}` } }),
    feature(town, 'country', country, { properties: { short_code: country } }),
  ];
}

/** Stands in for the service that names places for a map. */
export const mappedPlaceRoutes = routes((api) => {
  api.get('/geocoding/v5/mapbox.places/:sought', { open: true }, ({ asked, query: { access_token: _token } }) => {
    const sought = asked.params['sought']!.replace(/\.json$/, '');
    const [longitude, latitude] = sought.split(',').map(Number);
    if (Number.isFinite(longitude) && Number.isFinite(latitude)) return { features: placesAt([longitude!, latitude!]) };
    const words = wordsIn(sought.slice(0, MOST_SIGNS));
    return { features: words.length ? findTowns(words).map(placeOf) : [] };
  });
});
