/*
 * Builds a form group for an address under the payment provider's field names, and adds the
 * address as one line. That line is computed once from the values given, with line1 and
 * postal_code renamed for the formatter; nothing here updates it later.
 */
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { FormModel } from '../model/form-model';
import { AddressFormatter } from './address-formatter';

export interface PaymentAddress {
  line1?: string | null;
  city?: string | null;
  state?: string | null;
  postal_code?: string | null;
  country?: string | null;
}

/** An address with the names of the payment provider. */
export class AddressFormModel extends FormModel {
  override readonly formGroup;

  constructor({ line1, city, state, postal_code, country }: PaymentAddress, isRequired = false) {
    super();
    // isRequired covers formatted_address as well, which stays empty without line1.
    const control = (value: string | null | undefined) => new FormControl(value, isRequired ? Validators.required : null);
    this.formGroup = new FormGroup({
      line1: control(line1),
      city: control(city),
      state: control(state),
      postal_code: control(postal_code),
      country: control(country),
      formatted_address: control(AddressFormatter.getFormatted({ street_address: line1, city, state, zip: postal_code, country })),
    });
  }
}
