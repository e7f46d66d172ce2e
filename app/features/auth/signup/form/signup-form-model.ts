/*
 * Joins the account controls with those for a new password and has the group compare the two
 * passwords. The phone number follows the role.
 */
import { FormGroup } from '@angular/forms';
import { FormModel } from '@app/ui/forms/model/form-model';
import { PasswordValidators } from '@app/ui/forms/validation/validators/password-validators';
import { newPasswordControls } from '../../shared/new-password-controls';
import { type AccountData, accountControls, isLandlord$, requireBusinessOfLandlords } from './account-controls';

/** The country code with which the field for phone numbers starts. */
const COUNTRY_CODE = '1';

export class SignupFormModel extends FormModel {
  readonly formGroup = new FormGroup(
    {
      ...accountControls(this.data),
      ...newPasswordControls(),
    },
    PasswordValidators.passwordMatch(),
  );

  constructor(private readonly data: AccountData) {
    super();
    const { controls } = this.formGroup;
    // A landlord without a known number starts with "1", anybody else with null. A real change of
    // role therefore discards a number typed before; patching the same role again does not.
    isLandlord$(controls).subscribe((isLandlord) => controls.phone.setValue(isLandlord ? data.phone || COUNTRY_CODE : null));
    requireBusinessOfLandlords(controls);
  }
}
