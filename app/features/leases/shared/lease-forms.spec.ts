/*
 * Checks the rules of two form models without rendering a component. The late fee form is driven
 * through `patchValue`, `setFromLease` and `resetDailyForm`, and judged by its validity and by the
 * value it would send. The split validator is run on a charge group built by hand from rows of
 * `LeaseSplitItemForm`.
 */
import { FormArray, FormControl, FormGroup } from '@angular/forms';
import { FeeDailyType, FeeOnetimeType } from '../api/late-fee';
import { LeaseWizardLateFeeForm } from './late-fee.form';
import { LeaseSplitItemForm, splitValidator } from './lease-split.form';

describe('late fees', () => {
  const { Fixed, Recurring } = FeeOnetimeType;

  it('has only the amounts of the chosen kinds, and wants them', () => {
    // The 3 is the grace period that a form starts with when no lease gives one.
    const { formGroup } = new LeaseWizardLateFeeForm(3);
    const settings = formGroup.controls.late_fee_settings;
    settings.patchValue({ type_onetime: true });
    expect(settings.valid).toBe(false);

    // A kind alone isn't enough: its amount appears with it and is still empty.
    settings.patchValue({ type_onetime_type: Recurring });
    expect(settings.valid).toBe(false);
    settings.patchValue({ type_onetime_amount_recurring: 5 });
    // The whole value is compared, so an amount of a kind that wasn't chosen would fail here.
    expect(formGroup.value).toEqual({
      late_fee_grace_period: 3,
      late_fee_settings: {
        type_onetime: true,
        type_onetime_type: Recurring,
        type_onetime_amount_recurring: 5,
        type_daily: false,
        type_daily_type: null,
      },
    });
    // Switching the fee off has to clear its kind and drop the amount of 5 typed before, or the
    // group would stay filled.
    settings.patchValue({ type_onetime: false });
    expect(settings.value).toEqual({ type_onetime: false, type_onetime_type: null, type_daily: false, type_daily_type: null });
    expect(settings.valid).toBe(true);
  });

  it.each([
    ['a stored one without days of grace', { late_fee_settings: { type_onetime: true }, late_fee_grace_period: 0 }, 0],
    ['a stored one that says nothing of grace', { late_fee_settings: { type_onetime: true }, late_fee_grace_period: null }, 3],
    ['a lease without late fees', { late_fee_settings: null, late_fee_grace_period: 7 }, 3],
  ])('takes over %s', (_what, lease, gracePeriod) => {
    // A stored 0 is kept and not taken for a missing value. Null falls back to the 3 given here,
    // and so does the 7 of a lease without fee settings.
    const form = new LeaseWizardLateFeeForm(3);
    form.setFromLease(lease);
    expect(form.formGroup.value.late_fee_grace_period).toBe(gracePeriod);
  });

  it('forgets a daily fee with its limit', () => {
    const form = new LeaseWizardLateFeeForm();
    const daily = { type_daily: true, type_daily_type: FeeDailyType.Fixed, type_daily_amount_fixed: 10, type_daily_limit_amount: 100 };
    const onetime = { type_onetime: true, type_onetime_type: Fixed, type_onetime_amount_fixed: 50 };
    form.setFromLease({ late_fee_settings: { ...daily, ...onetime } });
    expect(form.formGroup.value.late_fee_settings).toEqual({ ...daily, ...onetime });
    // Only the daily part may go; the one-time fee of 50 has to survive the reset.
    form.resetDailyForm();
    expect(form.formGroup.value.late_fee_settings).toEqual({ ...onetime, type_daily: false, type_daily_type: null });
  });
});

// Missing is the amount less the shares, so 60 and 60 of 100 give -20. The case of 0.3 is there
// because 0.1 + 0.2 isn't exactly 0.3 in floating point. No shares at all count as no split.
it.each([
  [100, [33.33, 33.33, 33.34], null],
  [100, [33.33, 33.33, 33.33], 0.01],
  [0.3, [0.1, 0.2], null],
  [100, [60, 60], -20],
  [100, [], null],
])('says what is missing when %s is shared as %s: %s', (amount, shares, missing) => {
  const rows = shares.map((share, index) => new LeaseSplitItemForm({ amount: share, client_id: index + 1 }).formGroup);
  const charge = new FormGroup({ amount: new FormControl(amount), split: new FormArray(rows) }, splitValidator);
  // With null as `missing` the expression is null itself, which is what a valid group has as its
  // errors.
  expect(charge.errors).toEqual(missing && { split: { missing } });
});
