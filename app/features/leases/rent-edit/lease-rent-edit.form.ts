/*
 * Builds the controls of a planned rent change and keeps either the amount or the percent enabled,
 * according to the method. A disabled control isn't validated and is missing from the group's
 * value, so the unused one can't make the form invalid.
 */
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { FormModel } from '@app/ui/forms/model/form-model';
import { AmountLimit } from '@app/ui/forms/options/amount-limit.options';
import { LeaseIncreaseRentMethod as Method, LeaseIncreaseRentType } from '../api/rent-change';
import { LeaseWizardLateFeeForm } from '../shared/late-fee.form';

/** A planned change of rent. Tenants who pay individually pay the same part more or less, so theirs is in percent. */
export class LeaseRentEditForm extends FormModel {
  override readonly formGroup = new FormGroup({
    type: new FormControl(LeaseIncreaseRentType.Increase, { nonNullable: true }),
    method: new FormControl(Method.Percent, { nonNullable: true }),
    amount: new FormControl<number | null>({ value: null, disabled: true }, [
      Validators.required,
      Validators.min(0.01),
      Validators.max(AmountLimit.MAX),
    ]),
    percent: new FormControl<number | null>(null, [Validators.required, Validators.min(0.01), Validators.max(1000)]),
    start_date: new FormControl<string | null>(null, Validators.required),
    late_fee_settings: new LeaseWizardLateFeeForm().formGroup.controls.late_fee_settings,
  });

  constructor() {
    super();
    // valueChanges is silent about the starting value, which is why the amount is created
    // disabled, to suit the percent. A new starting method would need the two controls to start
    // the other way round.
    this.formGroup.controls.method.valueChanges.subscribe((method) => {
      this.toggleEnable('amount', method === Method.Fixed, { emitEvent: true });
      this.toggleEnable('percent', method === Method.Percent, { emitEvent: true });
    });
  }
}
