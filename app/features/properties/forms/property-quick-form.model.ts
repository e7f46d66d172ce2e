/*
 * Builds the short forms with which a property begins. The address form makes one group, the quick
 * form sets it beside the type, the currency and a small unit group, and the listing form takes
 * over the quick form's controls and adds or replaces what it needs. Data enters through the
 * constructors as first values, and no form here changes its rules afterwards.
 */
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { FormModel } from '@app/ui/forms/model/form-model';
import { Currency } from '@app/ui/services/currency/currency.options';
import type { Property } from '../api/property';
import { PropertyType } from '../api/property-terms';
import type { Unit } from '../api/unit';
import { type Bathrooms, type Bedrooms, UnitType } from '../api/unit-terms';

type Address = Partial<Pick<Property, 'address1' | 'city' | 'state' | 'zip' | 'country' | 'county'>>;

/**
 * The price is a field of the unit but travels with the property here: both short forms read it
 * from their first argument.
 */
export type QuickProperty = Partial<Property> & Partial<Pick<Unit, 'price'>>;

export class PropertyAddressForm extends FormModel {
  override readonly formGroup;

  /**
   * Without isRequired an empty address is valid; the quick form passes true.
   */
  constructor(address?: Address | null, isRequired = false) {
    super();
    // The rule holds for the five fields made with this helper, while county stays optional in
    // either case.
    const control = (value?: string) => new FormControl(value, isRequired ? Validators.required : null);
    this.formGroup = new FormGroup({
      address1: control(address?.address1),
      city: control(address?.city),
      state: control(address?.state),
      zip: control(address?.zip),
      country: control(address?.country),
      county: new FormControl(address?.county),
    });
  }
}

/**
 * Undefined when no value was given, and null after a reset.
 */
type Optional<Value> = FormControl<Value | null | undefined>;

/** The listing's form has all of them, the usual one what is needed. */
interface QuickControls {
  type: FormControl<PropertyType>;
  address: PropertyAddressForm['formGroup'];
  currency: FormControl<string>;
  name?: Optional<string>;
  year?: Optional<number>;
  unit: FormGroup<QuickUnitControls>;
  /**
   * Stands at the top of the form although its first value is read from the unit. The name has to
   * match the control that the insurance question looks up.
   */
  insurance_is_mobile_home: Optional<boolean>;
  insurance_is_construction_type_masonry: Optional<boolean>;
}

interface QuickUnitControls {
  /**
   * Created disabled, so form.value leaves it out and getRawValue still has it.
   */
  type: FormControl<UnitType>;
  name: Optional<string>;
  /**
   * May stay empty in the quick form, where a given price must lie between 1 and 100_000_000; the
   * listing form requires one.
   */
  price: Optional<number>;
  bathrooms?: Optional<Bathrooms>;
  bedrooms?: Optional<Bedrooms>;
  size?: Optional<number>;
}

export type PropertyQuickFormGroup = FormGroup<QuickControls>;

/** As much as a property needs to begin with. */
export class PropertyQuickForm extends FormModel {
  /**
   * Typed by the shared interface, so code that takes a PropertyQuickFormGroup can work with
   * either short form.
   */
  override readonly formGroup: PropertyQuickFormGroup;

  /**
   * Type, currency and address are required, so a full address alone makes the form valid: the
   * first two have defaults. Passing the property as the address works because it has the same
   * field names.
   */
  constructor(property?: QuickProperty | null, unit?: Partial<Unit> | null) {
    super();
    this.formGroup = new FormGroup({
      type: new FormControl(property?.type ?? PropertyType.Single, { nonNullable: true, validators: Validators.required }),
      address: new PropertyAddressForm(property, true).formGroup,
      currency: new FormControl<string>(property?.currency ?? Currency.USA, { nonNullable: true, validators: Validators.required }),
      unit: new FormGroup<QuickUnitControls>({
        type: new FormControl({ value: unit?.type ?? UnitType.Apartment, disabled: true }, { nonNullable: true }),
        name: new FormControl(unit?.name),
        price: new FormControl(property?.price, [Validators.min(1), Validators.max(100_000_000)]),
      }),
      insurance_is_mobile_home: new FormControl(unit?.insurance_is_mobile_home),
      insurance_is_construction_type_masonry: new FormControl(unit?.insurance_is_construction_type_masonry),
    });
  }
}

/** With what a listing tells of it. */
export class PropertyListingQuickForm extends FormModel {
  override readonly formGroup: PropertyQuickFormGroup;

  constructor(property?: QuickProperty | null, unit?: Partial<Unit> | null) {
    super();
    // Makes a quick form just for its controls. The unit is split off because its group is built
    // anew, while the others move over with their values and rules.
    const { unit: quickUnit, ...quick } = new PropertyQuickForm(property, unit).formGroup.controls;
    const { required, min, max } = Validators;
    // The order within unit matters: price comes after the spread controls and so replaces the
    // optional one. The unit's type is taken over as it is, still disabled.
    this.formGroup = new FormGroup<QuickControls>({
      ...quick,
      name: new FormControl(property?.name, required),
      year: new FormControl(property?.year, [required, min(1800), max(new Date().getFullYear())]),
      unit: new FormGroup<QuickUnitControls>({
        ...quickUnit.controls,
        bathrooms: new FormControl(unit?.bathrooms, required),
        bedrooms: new FormControl(unit?.bedrooms, required),
        price: new FormControl(property?.price, [required, min(1)]),
        size: new FormControl(unit?.size, [required, min(1)]),
      }),
    });
  }
}
