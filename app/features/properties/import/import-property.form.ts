/*
 * Turns one imported row into the form in which it is corrected. getValidMappedData splits the
 * mapped data into the property and its first unit and drops each value that has an error.
 * getImportPropertyForm builds the controls from what is left, with null or an empty string for a
 * value that was dropped. Both handle a single unit, at index 0, and its error paths carry that
 * index.
 */
import { FormArray, FormControl, FormGroup, Validators } from '@angular/forms';
import type { ImportRow } from '@app/ui/import/import.api';
import type { UnitType } from '../api/unit-terms';
import { fitToType } from '../forms/unit-form.model';
import type { ImportedProperty, ImportedUnit } from './api/property-import';

const MOST = 100_000_000;
const UNIT = 'units.0.';

/** Without what is wrong, at the unit too: it is entered anew. The address of a property that is there already is known. */
export function getValidMappedData({ mapped_data, errors }: Pick<ImportRow, 'mapped_data' | 'errors'>): Partial<ImportedProperty> {
  const { units, ...property } = mapped_data as unknown as ImportedProperty;
  // Errors are keyed by path. With the prefix, an error at `units.0.price` drops `price` from the
  // unit, while the property's own fields are looked up by their bare names.
  const right = (data: object, prefix = ''): object => Object.fromEntries(Object.entries(data).filter(([key]) => !errors[prefix + key]));
  // Spread after the filtered fields, address1 comes back even if it has an error, provided
  // property_id is set. A row with no units still yields one empty unit, so the form has a unit to
  // show.
  return { ...right(property), ...(property.property_id && { address1: property.address1 }), units: [right(units[0] ?? {}, UNIT)] };
}

export function getImportPropertyForm(data: Partial<ImportedProperty>) {
  const { required, min, max, minLength, maxLength } = Validators;
  const text = (value: string | undefined, ...rules: ReturnType<typeof maxLength>[]) =>
    new FormControl(value ?? '', { nonNullable: true, validators: [required, ...rules] });
  return new FormGroup({
    import_to_existing: new FormControl(data.import_to_existing ?? null),
    name: text(data.name, minLength(3), maxLength(64)),
    currency: text(data.currency),
    year: new FormControl(data.year ?? null, [min(1800), max(new Date().getFullYear())]),
    address1: text(data.address1),
    zip: text(data.zip, maxLength(16)),
    city: text(data.city, maxLength(64)),
    state: text(data.state, maxLength(64)),
    country: text(data.country),
    units: new FormArray([getUnitForm(data.units?.[0] ?? {})]),
  });
}

function getUnitForm(data: Partial<ImportedUnit>) {
  const { required, min, max, maxLength } = Validators;
  const form = new FormGroup({
    name: new FormControl(data.name ?? '', { nonNullable: true, validators: [required, maxLength(64)] }),
    type: new FormControl<UnitType | null>(data.type ?? null, required),
    size: new FormControl(data.size ?? null, max(99_999)),
    bedrooms: new FormControl(data.bedrooms ?? null),
    bathrooms: new FormControl(data.bathrooms ?? null),
    price: new FormControl(data.price ?? null, [min(1), max(MOST)]),
    deposit: new FormControl(data.deposit ?? null, [min(0.01), max(MOST)]),
  });
  // valueChanges reports later changes alone, so fitToType also runs once below for the type that
  // the form starts with.
  form.controls.type.valueChanges.subscribe(() => fitToType(form));
  fitToType(form);
  return form;
}
