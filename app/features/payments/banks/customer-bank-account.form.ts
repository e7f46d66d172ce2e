import { FormControl, FormGroup, Validators } from '@angular/forms';
import { FormModel } from '@app/ui/forms/model/form-model';
import { PasswordValidators } from '@app/ui/forms/validation/validators/password-validators';

/** A bank account as its owner types it. The numbers are for the payment provider alone. */
export class CustomerBankAccountForm extends FormModel {
  override readonly formGroup;

  /** Whoever signs in at the bank types no numbers. */
  constructor(isInstant = false, holder = '') {
    super();
    const number = () => new FormControl('', { nonNullable: true, validators: isInstant ? [] : Validators.required });
    this.formGroup = new FormGroup(
      {
        routing_number: number(),
        account_number: number(),
        account_number_confirmation: number(),
        metadata: new FormGroup({ account_name: new FormControl('', { nonNullable: true, validators: Validators.maxLength(100) }) }),
        account_holder_name: new FormControl(holder, { nonNullable: true, validators: [Validators.required, Validators.maxLength(100)] }),
      },
      PasswordValidators.passwordMatch('account_number', 'account_number_confirmation'),
    );
  }
}
