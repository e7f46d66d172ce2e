/*
 * Builds the group for an address and adds a rule to its first line: a PO box is refused. Without
 * an address it starts with the country alone.
 */
import type { AbstractControl } from '@angular/forms';
import { Country } from '@app/core/model/country';
import { AddressFormModel, type PaymentAddress } from '@app/ui/forms/address/address-form.model';
import { isPoBox } from '../../api/po-box';

/** The provider takes no other country. */
export function usAddressForm(address?: PaymentAddress | null) {
  const { formGroup } = new AddressFormModel(address ?? { country: Country.USA }, true);
  // Added to the validators already there, not put in their place.
  formGroup.controls.line1.addValidators(({ value }: AbstractControl<string | null>) => (isPoBox(value ?? '') ? { poBox: true } : null));
  return formGroup;
}
