import { FormControl, FormGroup, Validators } from '@angular/forms';
import { FormModel } from '@app/ui/forms/model/form-model';

/** The address of the landlord with whom somebody wants to work. */
export class OnBoardingEmailForm extends FormModel {
  readonly formGroup = new FormGroup({
    email: new FormControl('', { nonNullable: true, validators: [Validators.required, Validators.email] }),
  });
}
