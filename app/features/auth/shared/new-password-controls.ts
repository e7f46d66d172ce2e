import { FormControl, Validators } from '@angular/forms';
import { ValidationConfig } from '@app/ui/forms/validation/validation-config';
import { PasswordValidators } from '@app/ui/forms/validation/validators/password-validators';

/** The rules that `auth-password-checklist` shows. The form adds that both are the same. */
export const newPasswordControls = () => ({
  password: new FormControl('', [
    Validators.required,
    Validators.minLength(ValidationConfig.passwordMinLength),
    PasswordValidators.passwordRegister,
    PasswordValidators.passwordSpecial,
  ]),
  password_confirmation: new FormControl('', Validators.required),
});
