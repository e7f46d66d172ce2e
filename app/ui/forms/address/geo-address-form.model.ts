/*
 * Turns an optional address into a form group, with one choice of validator for its controls
 * except the county. The formatted address is computed once, from the address given here;
 * `GeoGroupControlComponent` renews it when the fields change.
 */
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { FormModel } from '../model/form-model';
import { AddressFormatter, type GeoAddress } from './address-formatter';

/** An address with the names of the application. */
export class GeoAddressFormModel extends FormModel {
  override readonly formGroup;

  constructor(address?: GeoAddress | null, isRequired = false) {
    super();
    // An absent value arrives as undefined and `FormControl` makes it null, which fails
    // `Validators.required`.
    const control = (value: string | null | undefined) => new FormControl(value, isRequired ? Validators.required : null);
    this.formGroup = new FormGroup({
      street_address: control(address?.street_address),
      city: control(address?.city),
      state: control(address?.state),
      zip: control(address?.zip),
      country: control(address?.country),
      // Not every country has them.
      county: new FormControl(address?.county),
      formatted_address: control(AddressFormatter.getFormatted(address)),
    });
  }
}
