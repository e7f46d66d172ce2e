/*
 * The short form behind the modal: names, an email and a category, which starts as null and keeps
 * the form invalid until one is chosen.
 */
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { FormModel } from '@app/ui/forms/model/form-model';
import { contactFormLimits } from '../../contact/api/contact-form-limits';
import { nameControls } from '../../contact/shared/contact-form.model';

export class ProfessionalAddModalForm extends FormModel {
  override readonly formGroup = new FormGroup({
    ...nameControls(),
    email: new FormControl('', Validators.maxLength(contactFormLimits.email)),
    category: new FormControl<number | null>(null, Validators.required),
  });
}
