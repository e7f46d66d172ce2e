/*
 * Builds the form of a property and keeps it in step with two of its own fields. The type decides
 * whether the group of the only unit or the rows of several units are enabled; together with
 * sync_to_listings it also decides whether the listing rules apply. The constructor makes the
 * controls, subscribes to both fields and fits the form once, and later changes run the same
 * fitting again.
 */
import { FormControl, FormGroup, type ValidatorFn, Validators } from '@angular/forms';
import { together } from '@app/ui/forms/model/form-changes';
import { FormModel } from '@app/ui/forms/model/form-model';
import { FormRows } from '@app/ui/forms/model/form-rows';
import { FormValidators } from '@app/ui/forms/validation/validators/form-validators';
import { Currency } from '@app/ui/services/currency/currency.options';
import { merge } from 'rxjs';
import type { Property } from '../api/property';
import { PropertyFormLimits } from '../api/property-form-limits';
import { PropertyHelper } from '../api/property.helper';
import { PropertyType } from '../api/property-terms';
import type { Unit } from '../api/unit';
import { UnitFormModel, fitToType } from './unit-form.model';

/**
 * The unit comes under unit_single, the name of its group in the form, in place of the unitSingle
 * of Property.
 */
export interface PropertyFormData extends Partial<Omit<Property, 'unitSingle'>> {
  unit_single?: Partial<Unit> | null;
}

/**
 * A missing value becomes an empty text, which required rejects. On reset the control returns to
 * its first value, not to null.
 */
const text = (value: string | undefined, ...rules: ValidatorFn[]) =>
  new FormControl(value ?? '', { nonNullable: true, validators: [Validators.required, ...rules] });

/**
 * Optional unless a rule is passed; a missing list starts empty and not as null.
 */
const list = <Item>(value: Item[] | undefined, ...validators: ValidatorFn[]) =>
  new FormControl(value ?? [], { nonNullable: true, validators });

/** A property with its only unit, or with several new ones. */
export class PropertyForm extends FormModel {
  override readonly formGroup;
  private readonly unitSingle: UnitFormModel;

  constructor(data?: PropertyFormData | null) {
    super();
    // Kept as a model besides its group, because toggleListingValidation is called on it later.
    this.unitSingle = new UnitFormModel(data?.unit_single);
    this.formGroup = new FormGroup({
      currency: text(data?.currency ?? Currency.USA),
      avatar: new FormControl(data?.avatar),
      gallery: list(data?.gallery),
      ...together({
        address1: text(data?.address1, Validators.maxLength(255)),
        city: text(data?.city, Validators.maxLength(255)),
        state: text(data?.state, Validators.maxLength(255)),
        zip: text(data?.zip, Validators.maxLength(16)),
        country: text(data?.country),
      }),
      name: text(data?.name, Validators.minLength(3), Validators.maxLength(255)),
      mls: new FormControl(data?.mls, [Validators.min(0.1), Validators.max(999_999_999)]),
      year: new FormControl(data?.year, [Validators.min(1800), Validators.max(new Date().getFullYear())]),
      type: new FormControl(data?.type ?? PropertyType.Single, { nonNullable: true }),
      property_status: new FormControl(data?.property_status),
      unit_single: this.unitSingle.formGroup,
      units: new FormRows((unit?: Partial<Unit>) => new UnitFormModel(unit).formGroup, [{}]),
      files: list(data?.files),
      amenities: list(data?.amenities),
      custom_amenities: list(data?.custom_amenities, Validators.maxLength(PropertyFormLimits.customAmenities)),
      sync_to_listings: new FormControl<boolean | null>(null),
    });
    const { type, sync_to_listings } = this.formGroup.controls;
    merge(type.valueChanges, sync_to_listings.valueChanges).subscribe(() => this.fitToType());
    // First values emit no change, so data with several units would otherwise start with the wrong
    // part enabled.
    this.fitToType();
  }

  get unitsForm() {
    return this.formGroup.controls.units;
  }

  /**
   * Can be called from outside, but the next change of type or sync_to_listings sets the rules
   * anew.
   */
  toggleListingValidation(on: boolean): void {
    const { gallery, avatar, year } = this.formGroup.controls;
    // Replaces the gallery's validators as a whole, so null leaves it without rules.
    gallery.setValidators(on ? [Validators.required, FormValidators.arrayMinLength(1)] : null);
    this.toggleRequiredValidator('avatar', on).toggleRequiredValidator('year', on);
    // Changed validators don't check the present value by themselves; without this an empty
    // gallery would keep its old validity until the next edit.
    for (const control of [gallery, avatar, year]) control.updateValueAndValidity();
    this.unitSingle.toggleListingValidation(on);
  }

  /** Either the only unit is part of the form, or the several ones. */
  private fitToType(): void {
    // Traced for a home that is to be listed: switching to several units enables units, disables
    // unit_single and lifts the listing rules. Switching back restores them, as sync_to_listings
    // has kept its value.
    const { type, sync_to_listings, unit_single, units } = this.formGroup.controls;
    const isMulti = PropertyHelper.isMulti({ type: type.value });
    // One of the two is on and the other off, so the disabled one counts neither in the value nor
    // in the validity.
    this.toggleEnable('units', isMulti).toggleEnable('unit_single', !isMulti);
    // Has to follow the toggling: enabling a group in Angular enables its children too, including
    // fields that the unit's type does not have.
    [unit_single, ...units.controls].forEach(fitToType);
    // Nobody names the only one.
    unit_single.controls.name.disable({ emitEvent: false });
    // Several units never get the listing rules here, and a sync_to_listings of null counts as
    // off.
    this.toggleListingValidation(!isMulti && !!sync_to_listings.value);
  }
}

export type PropertyFormGroup = PropertyForm['formGroup'];
