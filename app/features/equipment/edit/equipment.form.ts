/*
 * Builds the equipment controls, either with defaults or from a record. basicControls is the part
 * that the short add modal uses by itself; EquipmentForm spreads it and adds the place, price,
 * dates, warranty, notes and files.
 */
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { placeControls } from '@app/features/properties/shared/place.controls';
import { FormModel } from '@app/ui/forms/model/form-model';
import { RichTextValidators } from '@app/ui/forms/validation/validators/rich-text-validators';
import type { Equipment } from '../api/equipment';
import { categoryControls } from '../category/equipment-category.controls';

/**
 * Shared by brand, model and serial number: 50 characters pass, 51 do not, and null passes.
 */
const upTo50 = Validators.maxLength(50);

/** What is asked for everywhere. */
export const basicControls = (equipment?: Equipment) => ({
  ...categoryControls(equipment?.category_id),
  make: new FormControl(equipment?.make ?? '', { nonNullable: true, validators: [Validators.required, upTo50] }),
  model_number: new FormControl(equipment?.model_number ?? null, upTo50),
  vin_number: new FormControl(equipment?.vin_number ?? null, upTo50),
});

export class EquipmentForm extends FormModel {
  /**
   * Has no annotation, so its type follows from the assignment in the constructor and the controls
   * stay typed.
   */
  override readonly formGroup;

  constructor(equipment?: Equipment) {
    super();
    this.formGroup = new FormGroup({
      ...basicControls(equipment),
      avatar: new FormControl(equipment?.avatar ?? null),
      price: new FormControl(equipment?.price ?? null, Validators.max(999_999_999)),
      ...placeControls(equipment),
      install_date: new FormControl(equipment?.install_date ?? null),
      warranty_expiration_date: new FormControl(equipment?.warranty_expiration_date ?? null),
      life_time_warranty: new FormControl(equipment?.life_time_warranty ?? false, { nonNullable: true }),
      notes: new FormControl(equipment?.notes ?? null, RichTextValidators.maxCharacters(1000)),
      files: new FormControl(equipment?.files ?? [], { nonNullable: true }),
    });
    const { life_time_warranty, warranty_expiration_date } = this.formGroup.controls;
    // A disabled control keeps its date but drops out of validation and of the group's value;
    // getRawValue still has it.
    const fitToWarranty = (isForLife: boolean) => (isForLife ? warranty_expiration_date.disable() : warranty_expiration_date.enable());
    life_time_warranty.valueChanges.subscribe(fitToWarranty);
    // valueChanges does not emit the value a control starts with, so a record with a lifetime
    // warranty needs this first call.
    fitToWarranty(life_time_warranty.value);
  }
}
