import { highlight, wordsIn } from '../../core/words';
import { type Place, STREETS, TOWNS, toPlace } from './towns';

/** Every street runs through every town. */
const allPlaces = (number?: string): { id: string; place: Place }[] =>
  TOWNS.flatMap((_, town) => STREETS.map((_, street) => ({ id: `${town}-${street}`, place: toPlace(town, street, number) })));

/** Each word must begin one of the address, and a house number is taken as typed. */
export function searchPlaces(text: string, country?: unknown): { place_id: string; name: string }[] {
  const words = wordsIn(text);
  const number = words[0]?.match(/^\d+\w?$/)?.[0];
  return allPlaces(number)
    .filter(({ place }) => !country || place.country_code === country)
    .filter(({ place }) => words.length && words.every((word) => wordsIn(place.formatted_address).some((other) => other.startsWith(word))))
    .slice(0, 8)
    .map(({ id, place }) => ({
      place_id: `${id}-${place.street_number}`,
      name: highlight(place.formatted_address, words),
    }));
}

export function findPlace(id: string): Place | undefined {
  const [, town = '', street = '', number] = /^(\d+)-(\d+)-(\d+\w?)$/.exec(id) ?? [];
  return TOWNS[+town] && STREETS[+street] && number ? toPlace(+town, +street, number) : undefined;
}

/** Within about ten kilometres. */
export function nearestPlace(latitude: number, longitude: number): Place | undefined {
  const distance = ({ viewport }: Place) => Math.hypot(viewport.north - latitude, viewport.west - longitude);
  const [nearest] = allPlaces().sort((one, other) => distance(one.place) - distance(other.place));
  return nearest && distance(nearest.place) < 0.1 ? nearest.place : undefined;
}
