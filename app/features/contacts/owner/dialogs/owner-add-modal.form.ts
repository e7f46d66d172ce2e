/*
 * Builds the group of the short owner dialog: the shared name controls and an email that may stay
 * empty, as both its validators accept an empty string.
 */
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { FormModel } from '@app/ui/forms/model/form-model';
import { contactFormLimits } from '../../contact/api/contact-form-limits';
import { nameControls } from '../../contact/shared/contact-form.model';

export class OwnerAddModalForm extends FormModel {
  override readonly formGroup = new FormGroup({
    ...nameControls(),
    email: new FormControl('', [Validators.email, Validators.maxLength(contactFormLimits.email)]),
  });
}
