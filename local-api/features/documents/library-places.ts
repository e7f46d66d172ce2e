import {
  type CountyScope,
  DocumentSettingsType,
  type DocumentScope,
  type ScopePlace,
  type StateScope,
} from '@app/features/documents/template/api/document-scope';
import { usStateI18n } from '@app/ui/forms/options/us-state.options';
import type { Frozen } from '../../core/declaration';
import { wordsIn } from '../../core/words';
import { towns } from '../geocode/towns';

const keyOf = (...names: string[]): string => wordsIn(names.join(' ')).join('-');
const isSame = (one: string, other: string): boolean => keyOf(one) === keyOf(other);
const unique = (places: readonly ScopePlace[]): ScopePlace[] => [...new Map(places.map((place) => [place.key, place])).values()];

export const states: readonly ScopePlace[] = Object.entries(usStateI18n).map(([key, value]) => ({ key, value }));

/** They begin with the key of their state, since many states have a county of the same name. */
export const countiesOf = (state: string): ScopePlace[] =>
  unique(towns.filter((town) => town.state === state).map(({ county }) => ({ key: keyOf(state, county), value: county })));

export function citiesOf(county: string): (ScopePlace & { codes: ScopePlace[] })[] {
  const within = towns.filter((town) => keyOf(town.state, town.county) === county);
  return unique(within.map(({ city }) => ({ key: keyOf(county, city), value: city }))).map((place) => {
    const codes = within.filter(({ city }) => city === place.value).map(({ zip }) => ({ key: zip, value: zip }));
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
  if (settings_type === DocumentSettingsType.AllStates) return 0;
  const state = address && settings.find((each) => each.state.key === address.state.trim().toUpperCase());
  return state && inState(state, address);
}

function inState({ type_state, counties }: Frozen<StateScope>, address: Address): number | undefined {
  if (type_state === DocumentSettingsType.AllCounties) return 1;
  const name = address.county || towns.find(({ state, city }) => isSame(state, address.state) && isSame(city, address.city))?.county;
  const county = name && counties.find((each) => isSame(each.county.value, name));
  return county ? inCounty(county, address) : undefined;
}

function inCounty({ type_county, cities }: Frozen<CountyScope>, { city, zip }: Address): number | undefined {
  if (type_county === DocumentSettingsType.AllCities) return 2;
  const codes = cities.find(({ value }) => isSame(value, city))?.zip_codes;
  if (!codes?.length) return codes && 3;
  return codes.some(({ key }) => isSame(key, zip)) ? 4 : undefined;
}
