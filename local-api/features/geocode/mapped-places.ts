import { routes } from '../../core/feature';
import { wordsIn } from '../../core/words';
import { STREETS, TOWNS, townsOnMap } from './towns';

type Box = [number, number, number, number];

/** A town is that wide, in degrees. */
const HALF = 0.011;

const boxAround = ([longitude, latitude]: readonly [number, number]): Box => [
  longitude - HALF,
  latitude - HALF,
  longitude + HALF,
  latitude + HALF,
];

const townAt = (index: number) => {
  const [name, county, state, zip] = TOWNS[index]!;
  const [code, country] = county ? ['us', 'United States'] : ['ca', 'Canada'];
  const center = townsOnMap()[index]!.middle as [number, number];
  const place_name = `${name}, ${state}, ${country}`;
  const feature = (type: string, text: string, more: object = {}) => ({
    id: `${type}.${index}`,
    place_type: [type],
    text,
    place_name,
    center,
    bbox: boxAround(center),
    ...more,
  });
  return {
    center,
    zip,
    place: feature('place', name),
    others: [
      feature('postcode', zip),
      feature('region', state, { properties: { short_code: `${code.toUpperCase()}-${state}` } }),
      feature('country', country, { properties: { short_code: code }, place_name: country }),
    ],
  };
};

const all = TOWNS.map((_, index) => townAt(index));

/** The nearest town, with a street of it. */
function placesAt(longitude: number, latitude: number) {
  const distance = ({ center }: (typeof all)[number]) => Math.hypot(center[0] - longitude, center[1] - latitude);
  const nearest = all.reduce((one, other) => (distance(other) < distance(one) ? other : one));
  if (distance(nearest) > 1) return [];
  const { others, place } = nearest;
  const street = STREETS[Math.floor(Math.abs(longitude * 1000)) % STREETS.length]!;
  return [
    { ...place, id: `address.${place.id}`, place_type: ['address'], text: street, place_name: `${street}, ${place.place_name}` },
    place,
    ...others,
  ];
}

/** Stands in for the service that names places for a map. */
export const mappedPlaceRoutes = routes((api) => {
  api.get('/geocoding/v5/mapbox.places/:sought', { open: true }, ({ asked, query: { access_token: _token } }) => {
    const sought = asked.params['sought']!.replace(/\.json$/, '');
    const [longitude, latitude] = sought.split(',').map(Number);
    if (Number.isFinite(longitude) && Number.isFinite(latitude)) return { features: placesAt(longitude!, latitude!) };
    const words = wordsIn(sought);
    const matches = ({ place, zip }: (typeof all)[number]) =>
      words.every((word) => [...wordsIn(place.place_name), zip.toLowerCase()].some((other) => other.startsWith(word)));
    return { features: words.length ? all.filter(matches).map(({ place }) => place) : [] };
  });
});
