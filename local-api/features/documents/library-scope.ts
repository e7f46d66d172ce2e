/*
 * Reads the scope that a form sends and turns its keys into places with names. It goes from the
 * outside in: the state decides which counties are offered, the county which cities and the city
 * which ZIP codes, so the inner kinds are built anew for the value at hand. Errors are gathered
 * under the path of their field. Once the parts have been read, `wholeScope` judges the list of
 * states and throws.
 */
import {
  type CityScope,
  type CountyScope,
  DocumentSettingsType as Type,
  type DocumentScope,
  type ScopePlace,
  type StateScope,
} from '@app/features/documents/template/api/document-scope';
import { invalid } from '../../core/errors';
import { type Kind, type Place, anything, choice, list, optional, record, text } from '../../core/fields';
import { citiesOf, countiesOf, states } from './library-places';

/** Forms name a place by its key. What is offered depends on the place around it. */
const placeIn = <Found extends ScopePlace>(places: readonly Found[]): Kind<Found> => ({
  // After an error the result is undefined in spite of its type, so callers must bear a missing
  // place until the errors are reported.
  read(sent, { path, errors }) {
    const found = places.find(({ key }) => key === sent);
    if (!found) errors[path] = sent ? 'Choose one of the offered values.' : 'Required field';
    return found!;
  },
});

/** Whoever names some places alone names at least one, and each once. */
function demand(places: readonly (ScopePlace | undefined)[], { errors, path }: Place, name: string): void {
  // Keys are compared as a set: the same county twice gives one key for two places.
  const keys = places.map((place) => place?.key);
  if (!keys.length) errors[`${path}.${name}`] = 'Required field';
  else if (new Set(keys).size < keys.length) errors[`${path}.${name}`] = 'Each place can be named once.';
}

function citiesIn(county: string): Kind<CityScope[]> {
  const known = citiesOf(county);
  const city: Kind<CityScope> = {
    read(sent, place) {
      const { key: wanted, zip_codes } = Object(sent) as Record<string, unknown>;
      // An unknown city has no codes to offer, so codes sent with it are refused too. The offered
      // `codes` are split off and don't get into the scope.
      const { codes = [], ...city } = placeIn(known).read(wanted, place) ?? {};
      // Puts an error at the code itself, such as `settings.0.counties.0.cities.0.zip_codes.0`. An
      // empty list is no error: it means the whole city.
      const at = { ...place, path: `${place.path}.zip_codes` };
      return { ...city, zip_codes: list(placeIn(codes)).read(zip_codes, at) } as CityScope;
    },
  };
  return list(city, known.length);
}

function countiesIn(state: string): Kind<CountyScope[]> {
  const known = countiesOf(state);
  const county: Kind<CountyScope> = {
    read(sent, place) {
      // The cities depend on the county next to them, so it is looked at before the record is
      // read. Without one the key is "undefined", which no county has, and no city is offered.
      const fields = {
        county: placeIn(known),
        type_county: choice([Type.AllCities, Type.Custom]),
        cityKeys: optional(anything),
        cities: citiesIn(String(Object(sent).county)),
      };
      // The form's own `cityKeys` is accepted and dropped; only `cities` is kept.
      const { cityKeys: _, ...scope } = record(fields).read(sent, place);
      // Cities sent along with "all cities" are dropped, so the type and the list can't contradict
      // each other.
      if (scope.type_county !== Type.Custom) return { ...scope, cities: [] };
      // The error is put under `cityKeys`, not under `cities`.
      demand(scope.cities, place, 'cityKeys');
      return scope;
    },
  };
  return list(county, known.length);
}

const stateScope: Kind<StateScope> = {
  read(sent, place) {
    // `Object` turns null into an empty object, so a broken entry leads to errors instead of a
    // crash.
    const counties = countiesIn(String(Object(sent).state));
    const scope = record({ state: placeIn(states), type_state: choice([Type.AllCounties, Type.Custom]), counties }).read(sent, place);
    if (scope.type_state !== Type.Custom) return { ...scope, counties: [] };
    demand(
      scope.counties.map(({ county }) => county),
      place,
      'counties',
    );
    return scope;
  },
};

export const scopeFields = {
  settings_type: choice([Type.AllStates, Type.Custom]),
  settings: list(stateScope, states.length),
  updated_at: text(40),
};

/** The same for the whole scope, once its parts are right. */
export function wholeScope({ settings_type, settings }: DocumentScope): DocumentScope {
  // Leftover states are dropped, so a scope for all states has an empty list.
  if (settings_type === Type.AllStates) return { settings_type, settings: [] };
  const keys = new Set(settings.map(({ state }) => state.key));
  // The comparison of keys below can't find this case, since 0 is not less than 0.
  if (!settings.length) throw invalid({ settings: 'Name at least one state.' });
  if (keys.size < settings.length) throw invalid({ settings: 'Each state can be named once.' });
  return { settings_type, settings };
}
