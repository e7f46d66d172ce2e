import { Country } from '@app/core/model/country';
import { type UsState, isUsState, usStateCode, usStateI18n } from '@app/ui/forms/options/us-state.options';
import { beginsAll, highlight, wordsIn } from '../../core/words';
import { type Position, STREETS } from './towns';
import { type Town, type ZipCode, allTowns, findTown, findZipCode, frameOf, nearestZipCode, waysToWrite } from './zip-codes';

const MOST = 8;
/** No address is longer, and everybody may ask. */
export const MOST_SIGNS = 200;

/** An address as the client fills its forms with it. */
function toPlace(street: string, town: Town, code?: ZipCode) {
  const [, street_number = '', street_name = street] = /^(\d+\w?) (.+)$/.exec(street) ?? [];
  const [west, south, east, north] = frameOf(town);
  const region = [town.state, code?.zip].filter(Boolean).join(' ');
  return {
    street_number,
    street_name,
    locality: town.name,
    county: (code ?? town.codes[0]!).county,
    state_code: town.state,
    postal_code: code?.zip ?? '',
    country_code: town.country,
    formatted_address: `${street}, ${town.name}, ${region}, ${town.country === Country.USA ? 'USA' : 'Canada'}`,
    viewport: { west, south, east, north },
  };
}

type Place = ReturnType<typeof toPlace>;

/** "500 Commerce St, Dallas, TX" or "12 Elm Street, 10128": whatever ends in a town and its state, or in a ZIP code. */
export function findPlace(address: string): Place | undefined {
  const words = address
    .slice(0, 2 * MOST_SIGNS)
    .replace(/[\s,]+(USA|Canada)$/i, '')
    .split(/\s+/);
  /** What the last words name: as many as belong to it. */
  const take = <Found>(most: number, find: (name: string) => Found | undefined): Found | undefined => {
    for (let count = Math.min(most, words.length - 1); count > 0; count--) {
      const found = find(words.slice(-count).join(' ').replaceAll(',', ''));
      if (!found) continue;
      words.splice(-count);
      return found;
    }
    return undefined;
  };
  const code = take(2, findZipCode);
  const state = take(3, (name) => {
    const written = usStateCode(name.toUpperCase());
    return isUsState(written) || written === code?.town.state ? written : undefined;
  });
  if ((!code && !state) || (code && state && code.town.state !== state)) return undefined;
  const named = take(5, (name) => findTown(name, state ?? code!.town.state));
  const town = named ?? code?.town;
  const written = words.join(' ').replace(/,$/, '');
  // A part of a town, such as Hollywood, has no entry of its own.
  const street = state && !named ? written.replace(/,[^,]*$/, '') : written;
  // "East Hampton, NY" is a town, and no street in Hampton.
  const isStreet = /\p{L}/u.test(street) && /\d|,$/.test(words.join(' '));
  // Where a town has several ZIP codes, only whoever lives there knows which it is.
  return town && isStreet ? toPlace(street, town, code ?? (town.codes.length > 1 ? undefined : town.codes[0])) : undefined;
}

let made: readonly { town: Town; own: string; whole: string }[] | undefined;

/** Each with what can be typed of it, in words that follow a space: its own names, and also those of its state. */
const soughtTowns = () =>
  (made ??= allTowns().map((town) => {
    const { codes, country, name, state } = town;
    const names = wordsIn(name).flatMap(waysToWrite);
    const region = country === Country.USA ? `${usStateI18n[state as UsState]} usa` : 'canada';
    const own = ` ${[...names, ...codes.map(({ zip }) => zip.toLowerCase())].join(' ')}`;
    return { town, own, whole: `${own} ${state} ${region}`.toLowerCase() };
  }));

const isIn = (text: string) => (word: string) => text.includes(` ${word}`);

/** Towns of which each word begins a name, a ZIP code or the state. */
export function findTowns(words: readonly string[], country?: unknown): Town[] {
  const [named, within]: [Town[], Town[]] = [[], []];
  for (const { own, town, whole } of soughtTowns()) {
    if (named.length === MOST) break;
    if (country && town.country !== country) continue;
    if (!words.every(isIn(whole))) continue;
    // "York" means a town before it means the state of New York.
    (words.some(isIn(own)) ? named : within).push(town);
  }
  return [...named, ...within.slice(0, MOST)].slice(0, MOST);
}

/** The streets that begin with some of the words, in the towns that the others name: all streets run through every town. */
function findStreets(words: readonly string[], country: unknown): Place[] {
  const isNumber = /^\d+\w?$/.test(words[0]!) && !(words.length === 1 && findZipCode(words[0]!));
  const number = isNumber ? `${words[0]} ` : '';
  const byOthers = new Map<string, string[]>();
  const sought = words.slice(isNumber ? 1 : 0);
  for (const street of STREETS) {
    const named = wordsIn(street);
    // "Street" alone names none.
    const isNamed = sought.some((word) => named[0]!.startsWith(word));
    const others = isNamed ? sought.filter((word) => !beginsAll([word], named)) : sought;
    byOthers.set(others.join(' '), [...(byOthers.get(others.join(' ')) ?? []), street]);
  }
  // "Lincoln" is a town, and "12 Lincoln" a street.
  const inOrder = [...byOthers].sort(([one], [other]) => (isNumber ? 1 : -1) * (one.length - other.length));
  return inOrder.flatMap(([text, streets]) => {
    const others = wordsIn(text);
    const towns = findTowns(others, country);
    const codeOf = ({ codes }: Town) => codes.find(({ zip }) => others.some((word) => zip.startsWith(word))) ?? codes[0];
    return streets.flatMap((street) => towns.map((town) => toPlace(number + street, town, codeOf(town))));
  });
}

/** Before all others stands the address as it was typed, once it is whole. */
export function searchPlaces(text: string, country?: unknown): { place_id: string; name: string }[] {
  const words = wordsIn(text.slice(0, MOST_SIGNS));
  if (!words.length) return [];
  const typed = [findPlace(text) ?? []].flat().filter(({ country_code }) => !country || country_code === country);
  const lineOf = ({ locality, state_code, street_name, street_number }: Place) =>
    [street_number, street_name, locality, state_code].join().toLowerCase();
  const found = new Map([...typed, ...findStreets(words, country)].map((place) => [lineOf(place), place.formatted_address]));
  return [...found.values()].slice(0, MOST).map((address) => ({ place_id: address, name: highlight(address, words) }));
}

/** The street that a position lies on, as far as anybody can tell. */
export const streetAt = ([longitude]: Position): string => STREETS[Math.floor(Math.abs(longitude * 1000)) % STREETS.length]!;

export function placeAt(position: Position): Place | undefined {
  const code = nearestZipCode(position);
  return code && toPlace(streetAt(position), code.town, code);
}
