/*
 * Models the management fee as two like items, each with a switch, a basis and an amount. The
 * switch enables the other two, and the basis decides which amounts are valid.
 */
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { FeeBasis } from '@app/core/model/fee-basis';
import { FormModel } from '@app/ui/forms/model/form-model';

/** What a property manager charges with the rent, as an amount or as a part of it. */
export class LeaseClassicManagementFeeItemForm extends FormModel {
  /**
   * Both start disabled, so their required checks don't count while the fee is off.
   */
  override readonly formGroup = new FormGroup({
    activate: new FormControl(false, { nonNullable: true }),
    amount_type: new FormControl<FeeBasis | null>({ value: null, disabled: true }, Validators.required),
    amount: new FormControl<number | null>({ value: null, disabled: true }, Validators.required),
  });

  constructor() {
    super();
    const { activate, amount, amount_type } = this.formGroup.controls;
    activate.valueChanges.subscribe((on) => {
      // Done silently, so the group reports the change once, when the switch's own event reaches
      // it.
      for (const control of [amount, amount_type]) {
        if (on) control.enable({ emitEvent: false });
        else control.disable({ emitEvent: false });
      }
    });
    amount_type.valueChanges.subscribe((type) => {
      // Replaces the whole list of validators, so required has to be named again.
      amount.setValidators([
        Validators.required,
        ...(type === FeeBasis.Rent ? [Validators.min(1), Validators.max(100)] : [Validators.min(0)]),
      ]);
      // New validators don't run by themselves: a flat 150 would still pass as valid after a
      // change to a part of the rent.
      amount.updateValueAndValidity();
    });
  }
}

/** With the first rent, and with each later one. */
export class LeaseClassicManagementFeeForm extends FormModel {
  override readonly formGroup = new FormGroup({
    from_first_rent: new LeaseClassicManagementFeeItemForm().formGroup,
    from_going_rent: new LeaseClassicManagementFeeItemForm().formGroup,
  });
}
