/*
 * Holds country and keys of a merchant account, filled from the stored config or, without one,
 * from the country of the user.
 */
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { FormModel } from '@app/ui/forms/model/form-model';
import { type StripeMerchant, merchantCurrencies } from '../api/stripe-merchant';

/**
 * A stored key has to pass as well, even as a mask of 32 characters.
 */
const key = [Validators.required, Validators.minLength(32), Validators.maxLength(255)];

export class StripeMerchantConfigForm extends FormModel {
  readonly formGroup = new FormGroup({
    country: new FormControl('', { nonNullable: true, validators: Validators.required }),
    pk: new FormControl('', { nonNullable: true, validators: key }),
    sk: new FormControl('', { nonNullable: true, validators: key }),
  });

  /** Most have their account where they live. */
  constructor({ country = '' }: { country?: string }, merchant?: Partial<StripeMerchant>) {
    super();
    // The config comes last, so its country wins. patchValue() skips what has no field here, such
    // as fee_payer.
    this.formGroup.patchValue({ country: merchantCurrencies[country] ? country : '', ...merchant?.config });
  }
}
