/*
 * Pins down the limits of the unit form, how it follows the unit's type, and what it demands once
 * the unit is to be listed. The cases set controls directly and read validity and value back,
 * without rendering anything. The last one repeats the change of type on the page form, which
 * borrows the same controls.
 */
import type { FormControl } from '@angular/forms';
import type { ControlMeta } from '@app/ui/forms/validation/validators/rich-text-validators';
import { Bedrooms, CoolingType, LaundryType, ParkingType, UnitFeature, UnitType } from '../api/unit-terms';
import { UnitFormModel } from './unit-form.model';
import { UnitPageFormModel } from './unit-page-form.model';

/**
 * Price and bedrooms are filled in on purpose: they are missing from the list of faults in the
 * listing case further down.
 */
const unit = { type: UnitType.Apartment, bedrooms: Bedrooms.Two, deposit: 900, price: 1200, features: [UnitFeature.Tile] };

// Mostly pairs around a limit, such as 99,999 and 100,000 for the size. The null deposit passes
// because min and max ignore an empty control.
it.each([
  ['deposit', 0, false],
  ['deposit', null, true],
  ['deposit', 100_000_001, false],
  ['price', 0.5, false],
  ['size', 99_999, true],
  ['size', 100_000, false],
  ['name', '', false],
  ['name', 'x'.repeat(65), false],
  ['custom_features', Array.from({ length: 25 }, String), true],
  ['custom_features', Array.from({ length: 26 }, String), false],
] as const)('a unit with %s %j is valid: %s', (key, value, isValid) => {
  // Without data the type falls back to apartment, which keeps the deposit enabled. A disabled
  // control is never valid, so the null case would fail on a parking space.
  const { controls } = new UnitFormModel().formGroup;
  (controls[key] as FormControl).setValue(value);
  expect(controls[key].valid).toBe(isValid);
});

it('neither checks nor sends what its type has not, and brings it back with the type', () => {
  const { formGroup } = new UnitFormModel(unit);
  formGroup.controls.deposit.setValue(0);
  expect(formGroup.valid).toBe(false);
  formGroup.controls.type.setValue(UnitType.Parking);
  expect(formGroup.valid).toBe(true);
  // The faulty deposit of 0 is gone from the value along with its control, which is why the group
  // has become valid.
  expect(Object.keys(formGroup.value).sort()).toEqual(
    ['description', 'insurance_is_construction_type_masonry', 'insurance_is_mobile_home', 'name', 'price', 'size', 'type'].sort(),
  );
  formGroup.controls.type.setValue(UnitType.Apartment);
  // The deposit returns as the 0 entered before, not as the initial 900.
  expect(formGroup.value).toMatchObject({ bedrooms: Bedrooms.Two, deposit: 0, features: [UnitFeature.Tile] });
});

it('keeps a "no" to an insurance question apart from no answer', () => {
  // The question left out starts as undefined, which FormControl turns into null.
  const { value } = new UnitFormModel({ insurance_is_mobile_home: false }).formGroup;
  expect([value.insurance_is_mobile_home, value.insurance_is_construction_type_masonry]).toEqual([false, null]);
});

it('has to tell more as long as it is to be listed', () => {
  // The custom feature is there to show that it doesn't stand in for a predefined one: features is
  // still reported.
  const model = new UnitFormModel({ ...unit, features: [], custom_features: ['Sauna'] });
  const { controls } = model.formGroup;
  const description: typeof controls.description & { meta?: ControlMeta } = controls.description;
  // Disabled controls count as neither valid nor invalid, so fields the type lacks drop out of
  // this list.
  const wrong = () => Object.entries(controls).flatMap(([key, control]) => (control.invalid ? key : []));
  // One short of the 20 characters that a listing asks for.
  description.meta = { characters: 19 };
  description.markAsTouched();

  model.toggleListingValidation(true);
  const texts = ['air_conditioning_type', 'bathrooms', 'description', 'features', 'laundry_type', 'parking_type', 'size'];
  // The touched mark set above is gone, although the description is still too short.
  expect([wrong().sort(), description.touched]).toEqual([texts, false]);
  // Nobody can say these of a parking space.
  controls.type.setValue(UnitType.Parking);
  // Five of the seven faults belong to fields that are now disabled.
  expect(wrong().sort()).toEqual(['description', 'size']);

  controls.type.setValue(UnitType.Apartment);
  // Set before the patch, since that is what makes the description's validators run again.
  description.meta = { characters: 20 };
  model.formGroup.patchValue({
    bathrooms: 3,
    size: 50,
    features: [UnitFeature.Tile],
    description: 'Bright, with a view.',
    air_conditioning_type: CoolingType.None,
    laundry_type: LaundryType.None,
    parking_type: ParkingType.None,
  });
  expect(wrong()).toEqual([]);
  // Empties price and size among others, which is fine again once the listing rules are off.
  model.formGroup.reset();
  model.toggleListingValidation(false);
  expect(wrong()).toEqual([]);
});

it('on its own page it has its number, pictures and files too', () => {
  const { formGroup } = new UnitPageFormModel({ ...unit, mls: 5 });
  expect(formGroup.value).toMatchObject({ mls: 5, avatar: null, gallery: [], files: [], bedrooms: Bedrooms.Two });
  // Shows that the change of type reaches the page's group and not the one its controls were
  // created in.
  formGroup.controls.type.setValue(UnitType.Storage);
  expect(formGroup.value).not.toHaveProperty('bedrooms');
});
