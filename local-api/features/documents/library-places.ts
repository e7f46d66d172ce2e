/*
 * Turns the table of ZIP codes into places that a form can offer, and measures how closely a
 * template's scope fits an address. The codes are grouped by county once, on first use, and the
 * lists of counties and cities both read that one grouping. Keys are built from names by `keyOf`,
 * so a key made for a form can be looked up here again. The measuring goes from state to county to
 * city and stops at the first level that takes in all beneath it.
 */
import {
  type CountyScope,
  DocumentSettingsType,
  type DocumentScope,
  type ScopePlace,
  type StateScope,
} from '@app/features/documents/template/api/document-scope';
import { usStateCode, usStateI18n } from '@app/ui/forms/options/us-state.options';
import type { Frozen } from '../../core/declaration';
import { wordsIn } from '../../core/words';
import { type ZipCode, allZipCodes, bareZip, plainName, zipCodeOf } from '../geocode/zip-codes';

const keyOf = (...names: string[]): string => wordsIn(names.join(' ')).join('-');
const isSame = (one: string, other: string): boolean => plainName(one) === plainName(other);
/**
 * Of places with the same key the last one stays, so a town with many ZIP codes is offered once.
 */
const unique = (places: readonly ScopePlace[]): ScopePlace[] =>
  [...new Map(places.map((place) => [place.key, place])).values()].sort((one, other) => one.value.localeCompare(other.value));

export const states: readonly ScopePlace[] = Object.entries(usStateI18n).map(([key, value]) => ({ key, value }));

/** Its key begins with that of the state, since many states have a county of the same name. */
export const countyPlace = (state: string, name: string): ScopePlace => ({ key: keyOf(state, name), value: name });

function groupCodes(): ReadonlyMap<string, readonly ZipCode[]> {
  const groups = new Map<string, ZipCode[]>();
  for (const code of allZipCodes()) {
    // Joined by a space, as `keyOf` joins its names, so the key made below equals that of
    // `countyPlace`.
    const name = `${code.town.state} ${code.county}`;
    const group = groups.get(name);
    if (group) group.push(code);
    else groups.set(name, [code]);
  }
  return new Map([...groups].map(([name, codes]) => [keyOf(name), codes]));
}

let made: ReturnType<typeof groupCodes> | undefined;

/** ZIP codes, by the key of their county. */
const codesByCounty = () => (made ??= groupCodes());

/**
 * A group is made with its first code and so is never empty: that code speaks for the county.
 */
export const countiesOf = (state: string): ScopePlace[] =>
  unique([...codesByCounty().values()].flatMap(([code]) => (code!.town.state === state ? countyPlace(state, code!.county) : [])));

export function citiesOf(county: string): (ScopePlace & { codes: ScopePlace[] })[] {
  // An unknown key gives an empty list, not an error.
  const within = codesByCounty().get(county) ?? [];
  return unique(within.map(({ town }) => ({ key: keyOf(county, town.name), value: town.name }))).map((place) => {
    const codes = within.filter(({ town }) => town.name === place.value).map(({ zip }) => ({ key: zip, value: zip }));
    return { ...place, codes: unique(codes) };
  });
}

export interface Address {
  readonly state: string;
  readonly county?: string | null;
  readonly city: string;
  readonly zip: string;
}

type Scope = Frozen<DocumentScope>;

/** How closely a scope names an address: 0 with all states, 4 with its zip code. Nothing when it names other places. */
export function closenessOf({ settings_type, settings }: Scope, address: Address | undefined): number | undefined {
  // Without an address, a scope for all states is the only one that fits.
  if (settings_type === DocumentSettingsType.AllStates) return 0;
  const state = address && settings.find((each) => each.state.key === usStateCode(address.state));
  return state && inState(state, address);
}

function inState({ type_state, counties }: Frozen<StateScope>, address: Address): number | undefined {
  if (type_state === DocumentSettingsType.AllCounties) return 1;
  // The county of the ZIP code goes before the typed one: "Wke" with 27587-1234 still counts as
  // Wake County.
  const name = zipCodeOf(address)?.county ?? address.county;
  const county = name && counties.find((each) => isSame(each.county.value, name));
  return county ? inCounty(county, address) : undefined;
}

function inCounty({ type_county, cities }: Frozen<CountyScope>, { city, zip }: Address): number | undefined {
  if (type_county === DocumentSettingsType.AllCities) return 2;
  const codes = cities.find(({ value }) => isSame(value, city))?.zip_codes;
  // A city named without codes counts as a whole and gives 3, since an empty list is truthy. A
  // city that isn't named gives undefined.
  if (!codes?.length) return codes && 3;
  return codes.some(({ key }) => key === bareZip(zip)) ? 4 : undefined;
}
