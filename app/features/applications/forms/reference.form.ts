/*
 * Builds the form group for one reference from a whole, partial or absent record; missing values
 * become null. Angular's own validators used here let empty values pass, so they limit what is
 * typed without making a field required.
 */
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { FormModel } from '@app/ui/forms/model/form-model';
import { FormValidators } from '@app/ui/forms/validation/validators/form-validators';
import type { Reference } from '../api/renter-profile';

/** Drawn by `reference-fields`. */
export class ReferenceFormModel extends FormModel {
  /**
   * Its type is inferred from the assignment in the constructor, which gives users of the model
   * typed controls.
   */
  override readonly formGroup;

  constructor(reference?: Partial<Reference> | null) {
    super();
    this.formGroup = new FormGroup({
      name: new FormControl(reference?.name ?? null, Validators.maxLength(128)),
      email: new FormControl(reference?.email ?? null, [Validators.email, Validators.maxLength(127)]),
      phone: new FormControl(reference?.phone ?? null, FormValidators.phoneNumber()),
      relationship: new FormControl(reference?.relationship ?? null, Validators.maxLength(64)),
      years: new FormControl(reference?.years ?? null, [Validators.min(1), Validators.max(99)]),
    });
  }
}
