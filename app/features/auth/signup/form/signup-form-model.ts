import { FormControl, FormGroup, Validators } from '@angular/forms';
import { FormModel } from '@app/ui/forms/model/form-model';
import { ValidationConfig } from '@app/ui/forms/validation/validation-config';
import { PasswordValidators } from '@app/ui/forms/validation/validators/password-validators';
import { type AccountData, accountControls, isLandlord$, requireBusinessOfLandlords } from './account-controls';

/** The country code with which the field for phone numbers starts. */
const COUNTRY_CODE = '1';

export class SignupFormModel extends FormModel {
  readonly formGroup = new FormGroup(
    {
      ...accountControls(this.data),
      password: new FormControl('', [
        Validators.required,
        Validators.minLength(ValidationConfig.passwordMinLength),
        PasswordValidators.passwordRegister,
        PasswordValidators.passwordSpecial,
      ]),
      password_confirmation: new FormControl('', Validators.required),
    },
    PasswordValidators.passwordMatch(),
  );

  constructor(private readonly data: AccountData) {
    super();
    const { controls } = this.formGroup;
    isLandlord$(controls).subscribe((isLandlord) => controls.phone.setValue(isLandlord ? data.phone || COUNTRY_CODE : null));
    requireBusinessOfLandlords(controls);
  }
}
