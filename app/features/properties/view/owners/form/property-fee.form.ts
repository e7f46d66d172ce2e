/*
 * Builds the two fee forms, which differ in the name of their switch and in their least amount: a
 * management fee may be 0, the other fee starts at 0.01. Each constructor ends by handing its
 * controls to fitFee, which keeps kind and amount enabled while the switch is on and caps the
 * amount while the kind is percent.
 */
import { type AbstractControl, FormControl, FormGroup, Validators } from '@angular/forms';
import { type Fee, FeeType, type ManagementFee } from '../../../api/ownership';

/**
 * One shared instance, because removeValidators finds a validator by reference. A fresh
 * Validators.max(100) would not be found, and the cap would stay.
 */
const upToAll = Validators.max(100);

type FeeControls = { [Key in keyof Fee]: FormControl<Fee[Key]> };

/** What is off asks for nothing, and nobody charges more than 100 percent. */
function fitFee(isOn: AbstractControl<boolean>, { amount, amount_type }: FeeControls): void {
  const fitToSwitch = () => {
    for (const control of [amount, amount_type]) {
      if (isOn.value) control.enable();
      else control.disable();
    }
  };
  const fitToKind = () => {
    if (amount_type.value === FeeType.Percent) amount.addValidators(upToAll);
    else amount.removeValidators(upToAll);
    // Changing validators does not check the value again. Without this, an amount of 150 would
    // stay invalid after the kind goes from percent to fixed.
    amount.updateValueAndValidity();
  };
  isOn.valueChanges.subscribe(fitToSwitch);
  amount_type.valueChanges.subscribe(fitToKind);
  fitToKind();
  fitToSwitch();
}

const kindOf = (fee?: Partial<Fee> | null) =>
  new FormControl(fee?.amount_type ?? FeeType.Percent, { nonNullable: true, validators: Validators.required });
const switchOf = (isOn = false) => new FormControl(isOn, { nonNullable: true, validators: Validators.required });

export class PropertyManagementFeeForm extends FormGroup<FeeControls & { activate: FormControl<boolean> }> {
  constructor(fee?: Partial<ManagementFee>) {
    super({
      activate: switchOf(fee?.activate),
      amount_type: kindOf(fee),
      amount: new FormControl(fee?.amount ?? null, [Validators.required, Validators.min(0)]),
    });
    fitFee(this.controls.activate, this.controls);
  }
}

export class PropertyFeeForm extends FormGroup<FeeControls & { isActive: FormControl<boolean> }> {
  constructor(fee?: (Partial<Fee> & { isActive?: boolean }) | null) {
    super({
      isActive: switchOf(fee?.isActive),
      amount_type: kindOf(fee),
      amount: new FormControl(fee?.amount ?? null, [Validators.required, Validators.min(0.01)]),
    });
    fitFee(this.controls.isActive, this.controls);
  }
}
