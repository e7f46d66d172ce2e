/*
 * Checks the property forms through their models alone: the limits of single fields, what belongs
 * to the value for each type, when a listing makes fields required, and how much the short forms
 * ask. The tests set controls and read value and validity, so the results have to come from the
 * models' own rules and subscriptions, without a component.
 */
import type { FormControl } from '@angular/forms';
import { PropertyType } from '../api/property-terms';
import { UnitType } from '../api/unit-terms';
import { PropertyForm } from './property-form.model';
import { PropertyListingQuickForm, PropertyQuickForm } from './property-quick-form.model';

/**
 * Taken from the clock because the limit for the year moves with it.
 */
const nextYear = new Date().getFullYear() + 1;

// The rows lie close to the limits: 999_999_999 passes and one more fails, 'ab' is one letter
// short of three, and 17 digits are one too many for a zip.
it.each([
  ['mls', 0, false],
  ['mls', 0.1, true],
  ['mls', 999_999_999, true],
  ['mls', 1_000_000_000, false],
  ['year', 1799, false],
  ['year', nextYear - 1, true],
  ['year', nextYear, false],
  ['name', 'ab', false],
  ['zip', '1'.repeat(17), false],
  ['custom_amenities', Array.from({ length: 26 }, String), false],
] as const)('a property with %s %j is valid: %s', (key, value, isValid) => {
  // Reads the validity of the one control, as an empty form is invalid for other reasons.
  const { controls } = new PropertyForm().formGroup;
  (controls[key] as FormControl).setValue(value);
  expect(controls[key].valid).toBe(isValid);
});

it('holds its only unit, without a name, or the several ones', () => {
  const { formGroup } = new PropertyForm();
  expect(formGroup.value).toMatchObject({ currency: 'USD', type: PropertyType.Single, unit_single: { type: UnitType.Apartment } });
  // A disabled control is missing from the value of its group, so units reads as undefined.
  expect([formGroup.value.units, formGroup.value.unit_single]).toEqual([undefined, expect.not.objectContaining({ name: '1' })]);

  // Fills the row while the rows are still disabled; switching the type must keep what it holds.
  formGroup.controls.units.controls[0]!.patchValue({ name: '7', type: UnitType.Parking });
  formGroup.controls.type.setValue(PropertyType.Multi);
  expect(formGroup.value).not.toHaveProperty('unit_single');
  expect(formGroup.value.units).toMatchObject([{ name: '7', type: UnitType.Parking }]);
  // What a parking space has not stays out, whatever was switched on around it.
  expect(formGroup.value.units![0]).not.toHaveProperty('bedrooms');
  // Here the type comes with the data and no change is emitted, so the constructor itself has to
  // fit the form.
  expect(new PropertyForm({ type: PropertyType.Multi }).formGroup.value).toHaveProperty('units');
});

it('a single home that is to be listed needs pictures and its year; one with several units does not', () => {
  const { formGroup } = new PropertyForm();
  const { avatar, gallery, year, sync_to_listings, type, unit_single } = formGroup.controls;
  // A disabled control is never invalid, so the price also reads false once its whole group is
  // switched off.
  const isStrict = () => [avatar, gallery, year, unit_single.controls.price].map((control) => control.invalid);
  sync_to_listings.setValue(true);
  expect(isStrict()).toEqual([true, true, true, true]);
  type.setValue(PropertyType.Multi);
  expect(isStrict()).toEqual([false, false, false, false]);
  // Nobody touches sync_to_listings in between, so its old value has to bring the rules back.
  type.setValue(PropertyType.Single);
  expect(isStrict()).toEqual([true, true, true, true]);
  sync_to_listings.setValue(false);
  expect(isStrict()).toEqual([false, false, false, false]);
});

it('the short forms ask for as much as their purpose needs, and begin anew with their type and currency', () => {
  const quick = new PropertyQuickForm({ currency: 'CAD' }).formGroup;
  quick.controls.type.setValue(PropertyType.Multi);
  // Non-nullable controls return to their first value, so the currency is CAD again and not null
  // or the default.
  quick.reset();
  expect(quick.value).toMatchObject({ type: PropertyType.Single, currency: 'CAD', unit: expect.not.objectContaining({ type: 2 }) });

  const address = { address1: '1 Oak Avenue', city: 'Austin', state: 'TX', zip: '78704', country: 'US' };
  const isEnough = (form: { valid: boolean }) => form.valid;
  expect(isEnough(new PropertyQuickForm(address).formGroup)).toBe(true);
  // The same address lacks the name, year, price, rooms and size that a listing asks for.
  expect(isEnough(new PropertyListingQuickForm(address).formGroup)).toBe(false);
  const told = new PropertyListingQuickForm(
    { ...address, name: 'Oak House', year: 1990, price: 900 },
    { bathrooms: 3, bedrooms: 2, size: 60 },
  );
  expect(isEnough(told.formGroup)).toBe(true);
});
