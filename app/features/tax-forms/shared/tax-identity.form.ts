import { FormControl, FormGroup, Validators } from '@angular/forms';
import { type TaxIdentity, TaxIdentityType } from '../api/tax-form';

/** With their dashes. A number that lacks a digit has none, and stays shorter. */
const lengths: Record<TaxIdentityType, number> = { [TaxIdentityType.SSN]: 11, [TaxIdentityType.EIN]: 10 };

/** A taxpayer number, and of which kind it is. Another kind needs another number. */
export function taxIdentityGroup(tax?: Partial<TaxIdentity>) {
  const group = new FormGroup({
    identity_type: new FormControl(tax?.identity_type ?? TaxIdentityType.SSN, { nonNullable: true, validators: Validators.required }),
    payer_id: new FormControl(tax?.payer_id ?? ''),
  });
  const { identity_type, payer_id } = group.controls;
  const demandLength = (type: TaxIdentityType) => {
    payer_id.setValidators([Validators.required, Validators.minLength(lengths[type])]);
    payer_id.updateValueAndValidity({ emitEvent: false });
  };
  demandLength(identity_type.value);
  identity_type.valueChanges.subscribe((type) => {
    payer_id.reset('', { emitEvent: false });
    demandLength(type);
  });
  return group;
}
