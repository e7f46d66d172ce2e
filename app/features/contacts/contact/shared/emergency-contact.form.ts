/*
 * Builds the form group for one emergency contact, filled from whatever part of a contact is
 * passed. Missing values become null, so adding and editing take the same path.
 */
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { FormModel } from '@app/ui/forms/model/form-model';
import { FormValidators } from '@app/ui/forms/validation/validators/form-validators';
import { RichTextValidators } from '@app/ui/forms/validation/validators/rich-text-validators';
import type { EmergencyContact } from '../api/contact-fields';
import { emergencyContactLimits as limits } from '../api/contact-form-limits';

/** Drawn by `emergency-contact`. */
export class EmergencyContactFormModel extends FormModel {
  /**
   * Its type is inferred from the assignment in the constructor, and EmergencyContactFormGroup
   * follows it, so a new control reaches both without further typing.
   */
  override readonly formGroup;

  constructor(contact?: Partial<EmergencyContact> | null, mostDetails: number = limits.details) {
    super();
    // Validators.maxLength and Validators.email accept null, so leaving name, email or
    // relationship empty is no error at this level.
    this.formGroup = new FormGroup({
      name: new FormControl(contact?.name ?? null, Validators.maxLength(limits.name)),
      email: new FormControl(contact?.email ?? null, [Validators.email, Validators.maxLength(limits.email)]),
      phone: new FormControl(contact?.phone ?? null, FormValidators.phoneNumber()),
      relationship: new FormControl(contact?.relationship ?? null, Validators.maxLength(limits.relationship)),
      details: new FormControl(contact?.details ?? null, RichTextValidators.maxCharacters(mostDetails)),
    });
  }
}

export type EmergencyContactFormGroup = EmergencyContactFormModel['formGroup'];
