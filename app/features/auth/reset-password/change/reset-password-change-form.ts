/*
 * Builds the form for a new password from the shared password controls, a rule that both entries
 * match, and a two-factor code that is switched on only on request.
 */
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { FormModel } from '@app/ui/forms/model/form-model';
import { PasswordValidators } from '@app/ui/forms/validation/validators/password-validators';
import { newPasswordControls } from '../../shared/new-password-controls';

export class ResetPasswordChangeForm extends FormModel {
  readonly formGroup = new FormGroup(
    { ...newPasswordControls(), two_factor_auth_code: new FormControl('', Validators.required) },
    PasswordValidators.passwordMatch(),
  );

  constructor(isTwoFactorRequired: boolean) {
    super();
    // A disabled control counts neither for the validity nor for the value of its group, so
    // without the second step the required rule cannot hold the form back.
    this.toggleEnable('two_factor_auth_code', isTwoFactorRequired);
  }
}
