/*
 * Builds the reactive form that says in which states, counties and cities a template applies, and
 * turns a saved scope into the shape this form holds. A level pairs a type control with what is
 * chosen below it. Changes run downward, where a new place resets its type and a new type empties
 * the choice, and upward, where a list that loses its last row sets its type back. The
 * subscriptions are made while a group is built, so rows added later bring their own.
 */
import { type AbstractControl, FormControl, FormGroup, Validators } from '@angular/forms';
import { DocumentSettingsType as Type, type DocumentScope } from '@app/features/documents/template/api/document-scope';
import { FormRows } from '@app/ui/forms/model/form-rows';
import { distinctUntilChanged, skip, startWith } from 'rxjs';

/** Places stand in the form by their keys alone. */
interface CityEntry {
  key: string;
  zip_codes: string[];
}

/**
 * The picked cities stand here twice: cityKeys is the choice itself, and cities adds the zip codes
 * to the same keys. Angular sets a group in the order of the value's keys, so type_county has to
 * stand before cityKeys: set afterwards, a changed type would empty the keys again.
 */
interface CountyEntry {
  county: string;
  type_county: Type;
  cityKeys: string[];
  cities: CityEntry[];
}

interface StateEntry {
  state: string;
  type_state: Type;
  counties: CountyEntry[];
}

const makeCity = (city?: CityEntry) =>
  new FormGroup({
    key: new FormControl(city?.key ?? '', { nonNullable: true }),
    zip_codes: new FormControl(city?.zip_codes ?? [], { nonNullable: true }),
  });

function makeCounty(entry?: CountyEntry) {
  const county = new FormGroup({
    county: new FormControl(entry?.county ?? null, Validators.required),
    type_county: new FormControl(entry?.type_county ?? Type.AllCities, { nonNullable: true }),
    cityKeys: new FormControl(entry?.cityKeys ?? [], { nonNullable: true }),
    cities: new FormRows(makeCity, entry?.cities),
  });
  const { cities, cityKeys, type_county } = county.controls;
  const demandCities = (type: Type) => cityKeys.setValidators(type === Type.Custom ? Validators.required : null);
  demandCities(type_county.value);
  onChange(county.controls.county, () => type_county.setValue(Type.AllCities));
  onChange(type_county, (type) => {
    demandCities(type);
    // This comes after the new rule because setValidators does not check the control again by
    // itself, while setValue does. It also empties cities through the subscription below.
    cityKeys.setValue([]);
  });
  onChange(cityKeys, (keys) => {
    // When the keys go from b, c to c, d, the zip codes entered for c are kept, b is dropped and d
    // starts without codes.
    const known = new Map(cities.getRawValue().map((city) => [city.key, city]));
    cities.fill(keys.map((key) => known.get(key) ?? { key, zip_codes: [] }));
  });
  return county;
}

function makeState(entry?: StateEntry) {
  const state = new FormGroup({
    state: new FormControl(entry?.state ?? null, Validators.required),
    type_state: new FormControl(entry?.type_state ?? Type.AllCounties, { nonNullable: true }),
    counties: new FormRows(makeCounty, entry?.counties),
  });
  const { counties, type_state } = state.controls;
  onChange(state.controls.state, () => type_state.setValue(Type.AllCounties));
  listWithin(type_state, Type.AllCounties, counties);
  return state;
}

/** Where a template of the library applies. What is chosen at one level empties what lies below. */
export const createSettingsForm = () => {
  const form = new FormGroup({
    settings_type: new FormControl<DocumentScope['settings_type']>(Type.AllStates, { nonNullable: true }),
    settings: new FormRows(makeState),
  });
  listWithin(form.controls.settings_type, Type.AllStates, form.controls.settings);
  return form;
};

export type SettingsForm = ReturnType<typeof createSettingsForm>;
export type StateForm = ReturnType<typeof makeState>;
export type CountyForm = ReturnType<typeof makeCounty>;

/** A list of some places begins with an empty entry. Without entries, it means all of them again. */
function listWithin<All extends Type, Entry extends AbstractControl, Item>(
  type: FormControl<All | Type.Custom>,
  all: All,
  rows: FormRows<Entry, Item>,
): void {
  onChange(type, (value) => {
    if (value !== Type.Custom) rows.fill([]);
    else if (!rows.length) rows.push(rows.create());
  });
  onChange(rows, () => {
    // Setting the type runs the handler above, which fills the empty list with nothing once more.
    // It ends there, as the type is then no longer Custom.
    if (!rows.length && type.value === Type.Custom) type.setValue(all);
  });
}

/** A record that is laid into the form sets what is there already. */
function onChange<Value>(control: AbstractControl<Value>, run: (value: Value) => void): void {
  // The present value goes in front for the comparison and is then skipped: a type at AllCities
  // that is set to AllCities runs nothing, and set to Custom it runs once. Arrays are compared by
  // reference, so a new array with the same keys counts as a change.
  control.valueChanges.pipe(startWith(control.value), distinctUntilChanged(), skip(1)).subscribe(run);
}

/** A saved scope, as the form holds it. */
export const readScope = ({ settings_type = Type.AllStates, settings = [] }: Partial<DocumentScope>) => ({
  settings_type,
  settings: settings.map(({ state, type_state, counties }) => ({
    state: state.key,
    type_state,
    counties: counties.map(({ county, type_county, cities }) => ({
      county: county.key,
      type_county,
      cityKeys: cities.map(({ key }) => key),
      cities: cities.map(({ key, zip_codes }) => ({ key, zip_codes: zip_codes.map((code) => code.key) })),
    })),
  })),
});
