import { FormControl, FormGroup } from '@angular/forms';
import { FormModel } from '@app/ui/forms/model/form-model';
import { FormValidators } from '@app/ui/forms/validation/validators/form-validators';

/** What everybody agrees to, or may agree to, with a new account. */
export class AuthTermsForm extends FormModel {
  readonly formGroup = new FormGroup({
    agree_with_terms: new FormControl(false, FormValidators.accepted),
    agree_for_messaging: new FormControl(false),
  });
}
