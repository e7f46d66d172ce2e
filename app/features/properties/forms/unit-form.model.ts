/*
 * Builds the form of a unit, with its limits, and keeps it in line with the unit's type. Fields a
 * type lacks are disabled, which takes them out of the group's value and validity while their
 * content stays. This happens once on creation and again at each change of type. Stricter rules
 * for a unit that is to be listed can be switched on and off on top of that, and disabled fields
 * are exempt from them too.
 */
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { FormModel } from '@app/ui/forms/model/form-model';
import { toggleRequired } from '@app/ui/forms/model/toggle-required';
import { FormValidators } from '@app/ui/forms/validation/validators/form-validators';
import { RichTextValidators } from '@app/ui/forms/validation/validators/rich-text-validators';
import type { Unit } from '../api/unit';
import { type UnitField, UnitFieldRules } from '../api/unit-field-rules';
import { UnitType } from '../api/unit-terms';
import { UnitFeaturesFormModel } from './unit-features-form.model';

const MOST = 100_000_000;
/**
 * Used on creation and again when the listing rules are switched, so that both agree.
 */
const MOST_CHARACTERS = 4000;

/** What not every type of unit has. */
const ruled: [key: keyof Unit, field: UnitField][] = [
  ['bedrooms', 'beds'],
  ['bathrooms', 'baths'],
  ['deposit', 'deposit'],
  ['parking_type', 'parking_type'],
  ['laundry_type', 'laundry_type'],
  ['air_conditioning_type', 'air_conditioning_type'],
  ['features', 'features'],
  ['custom_features', 'features'],
];

/** What a unit's type doesn't have is neither checked nor sent. Its value stays, for when the type changes back. */
export function fitToType(unit: FormGroup): void {
  // Enabling a single child would enable a disabled group again, so a form that is locked as a
  // whole is left alone.
  if (unit.disabled) return;
  // The raw value is read from the controls themselves. While the type is announcing its change,
  // the group's own value still holds the old type.
  const { type } = unit.getRawValue();
  // Both feature lists hang on the one features rule, so they go on and off together.
  for (const [key, field] of ruled) {
    const change = UnitFieldRules.checkPermission(type, field) ? 'enable' : 'disable';
    // Kept silent so that up to eight switches don't each emit; after a change of type, the group
    // emits once by itself. Keys that a group doesn't have are skipped.
    unit.get(key)?.[change]({ emitEvent: false });
  }
}

export class UnitFormModel extends FormModel {
  override readonly formGroup;

  constructor(data?: Partial<Unit> | null) {
    super();
    // The defaults step in for undefined, so a new unit starts with empty lists and not with
    // missing ones.
    const { features = [], custom_features = [] } = data ?? {};
    this.formGroup = new FormGroup({
      bathrooms: new FormControl(data?.bathrooms),
      bedrooms: new FormControl(data?.bedrooms),
      deposit: new FormControl(data?.deposit, [Validators.min(0.01), Validators.max(MOST)]),
      name: new FormControl(data?.name ?? '1', { nonNullable: true, validators: [Validators.required, Validators.maxLength(64)] }),
      price: new FormControl(data?.price, [Validators.min(1), Validators.max(MOST)]),
      size: new FormControl(data?.size, Validators.max(99_999)),
      type: new FormControl(data?.type ?? UnitType.Apartment, { nonNullable: true, validators: Validators.required }),
      parking_type: new FormControl(data?.parking_type),
      laundry_type: new FormControl(data?.laundry_type),
      air_conditioning_type: new FormControl(data?.air_conditioning_type),
      ...new UnitFeaturesFormModel({ features, custom_features }).formGroup.controls,
      description: new FormControl(data?.description, RichTextValidators.maxCharacters(MOST_CHARACTERS)),
      insurance_is_mobile_home: new FormControl(data?.insurance_is_mobile_home),
      insurance_is_construction_type_masonry: new FormControl(data?.insurance_is_construction_type_masonry),
    });
    const { type } = this.formGroup.controls;
    // The parent is looked up when the event arrives, because the page form moves these controls
    // into a group of its own. A reference to the group built here would then fit the wrong one.
    type.valueChanges.subscribe(() => fitToType(type.parent as UnitFormGroup));
    // The starting type emits nothing, so the first fit has to be made by hand.
    fitToType(this.formGroup);
  }

  /** A unit that is to be advertised has to say more about itself. */
  toggleListingValidation(on: boolean): void {
    const { price, size, bathrooms, bedrooms, air_conditioning_type, laundry_type, parking_type, features, description } =
      this.formGroup.controls;
    this.toggleValidator('size', FormValidators.requiredSize, on);
    for (const control of [price, size, bathrooms, bedrooms, air_conditioning_type, laundry_type, parking_type])
      toggleRequired(control, on);

    // Replaces all validators of the control, which is harmless as it has none of its own.
    // Changing validators doesn't check the value, hence the call after it.
    features.setValidators(on ? [Validators.required, FormValidators.arrayMinLength(1)] : null);
    features.updateValueAndValidity();

    // The maximum is repeated because setValidators drops the earlier one. Switched on, the limits
    // are 20 to 4000 characters; switched off, the first entry is false and gets filtered out.
    const limits = [on && RichTextValidators.minCharacters(20), RichTextValidators.maxCharacters(MOST_CHARACTERS)];
    description.setValidators(limits.filter((limit) => !!limit));
    // What is too short by now isn't anybody's fault yet.
    if (on) description.reset(description.value);
    // Needed above all when switching off: there is no reset then that would check the description
    // against the relaxed limits.
    description.updateValueAndValidity();
  }
}

export type UnitFormGroup = UnitFormModel['formGroup'];
