/*
 * Builds the form for a new password, with a check across its fields that the two entries match.
 */
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { newPasswordControls } from '@app/features/auth/shared/new-password-controls';
import { FormModel } from '@app/ui/forms/model/form-model';
import { PasswordValidators } from '@app/ui/forms/validation/validators/password-validators';

export class ChangePasswordForm extends FormModel {
  readonly formGroup = new FormGroup(
    {
      password_current: new FormControl('', Validators.required),
      ...newPasswordControls(),
      secret_word: new FormControl('', Validators.required),
      should_logout_other_devices: new FormControl(true, { nonNullable: true }),
    },
    PasswordValidators.passwordMatch(),
  );

  /**
   * The group exists once `super()` has returned, so its controls can be switched here. Angular
   * leaves a disabled control out of validation and of `value`, so `password_current` and
   * `secret_word` are required just where they apply.
   */
  constructor(hasPassword: boolean, isStaff: boolean) {
    super();
    this.toggleEnable('password_current', hasPassword);
    this.toggleEnable('secret_word', isStaff);
  }
}
