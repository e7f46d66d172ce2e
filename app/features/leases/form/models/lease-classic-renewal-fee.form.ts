/*
 * Holds the renewal fee as a switch with a type and an amount, which are enabled and required
 * while it is on. The chosen type in turn decides whether the amount has an upper limit.
 */
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { type Fee, FeeType } from '@app/features/properties/api/ownership';
import { FormModel } from '@app/ui/forms/model/form-model';
import { toggleRequired } from '@app/ui/forms/model/toggle-required';

/**
 * Kept as one instance, because Angular finds a validator to remove by reference.
 */
const upToAll = Validators.max(100);

/** What a property manager charges the owner for a renewal. */
export class LeaseClassicRenewalFeeForm extends FormModel {
  override readonly formGroup = new FormGroup({
    is_enabled: new FormControl(false, { nonNullable: true, validators: Validators.required }),
    amount_type: new FormControl<FeeType | null>({ value: null, disabled: true }),
    amount: new FormControl<number | null>({ value: null, disabled: true }, Validators.min(0.01)),
  });

  constructor() {
    super();
    const { is_enabled, amount, amount_type } = this.formGroup.controls;
    is_enabled.valueChanges.subscribe((on) => {
      for (const control of [amount_type, amount]) {
        if (on) control.enable();
        else control.disable();
        toggleRequired(control, on);
      }
    });
    amount_type.valueChanges.subscribe((type) => {
      // As Percent, 150 is too much; as Fixed it passes.
      this.toggleValidator('amount', upToAll, type === FeeType.Percent);
      amount.updateValueAndValidity();
    });
  }

  /** The property's setting is a proposal. */
  setFee(fee: Fee | null): void {
    // is_enabled comes first, so its subscription has enabled the other two before they are
    // patched.
    if (fee) this.formGroup.patchValue({ is_enabled: true, ...fee });
  }
}
