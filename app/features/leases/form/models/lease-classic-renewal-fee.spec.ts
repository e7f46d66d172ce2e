/*
 * Patches a fresh form with one case at a time and checks its validity, then switches the fee off
 * and checks what is left of the value.
 */
import { FeeType } from '@app/features/properties/api/ownership';
import { LeaseClassicRenewalFeeForm } from './lease-classic-renewal-fee.form';

it.each([
  ['150 percent', { is_enabled: true, amount_type: FeeType.Percent, amount: 150 }, false],
  ['$150.00', { is_enabled: true, amount_type: FeeType.Fixed, amount: 150 }, true],
  ['nothing', { is_enabled: true }, false],
  ['no fee', { is_enabled: false }, true],
])('takes %s as a renewal fee: %o → %s', (_what, value, isValid) => {
  const { formGroup } = new LeaseClassicRenewalFeeForm();
  formGroup.patchValue(value);
  expect(formGroup.valid).toBe(isValid);
  // Switching off disables type and amount, and Angular leaves disabled controls out of value.
  formGroup.patchValue({ is_enabled: false });
  expect(formGroup.value).toEqual({ is_enabled: false });
});
