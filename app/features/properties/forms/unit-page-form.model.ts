/*
 * Extends the unit's form with its property, MLS number, pictures and files, all in one flat
 * group.
 */
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { FormModel } from '@app/ui/forms/model/form-model';
import type { Unit } from '../api/unit';
import { UnitFormModel } from './unit-form.model';

/** A unit on a page of its own, where it has what a single-unit property has of itself. */
export class UnitPageFormModel extends FormModel {
  override readonly formGroup;

  constructor(data?: (Partial<Unit> & { property_id?: number | string | null }) | null) {
    super();
    // Takes over the controls, not the inner group. They get this group as their parent, and the
    // subscription made for the type finds it through that. Without a property the form stays
    // invalid.
    this.formGroup = new FormGroup({
      ...new UnitFormModel(data).formGroup.controls,
      property_id: new FormControl(data?.property_id, Validators.required),
      mls: new FormControl(data?.mls, [Validators.min(0.1), Validators.max(999_999_999)]),
      avatar: new FormControl(data?.avatar),
      gallery: new FormControl(data?.gallery ?? [], { nonNullable: true }),
      files: new FormControl(data?.files ?? [], { nonNullable: true }),
    });
  }
}

export type UnitPageFormGroup = UnitPageFormModel['formGroup'];
