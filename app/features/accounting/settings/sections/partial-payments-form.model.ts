/*
 * Builds the form for partial payments from stored settings and keeps one rule: without partial
 * payments, neither limit is on.
 */
import { FormControl, FormGroup } from '@angular/forms';
import type { AccountingSettings } from '@app/core/user/user';
import { FormModel } from '@app/ui/forms/model/form-model';

/**
 * A setting that was never stored counts as false.
 */
const yesNo = (value?: boolean) => new FormControl(!!value, { nonNullable: true });

export class PartialPaymentsFormModel extends FormModel {
  override readonly formGroup;

  constructor(settings: AccountingSettings) {
    super();
    this.formGroup = new FormGroup({
      partial_payments: yesNo(settings.partial_payments),
      no_partial_payments_for_late_fees: yesNo(settings.no_partial_payments_for_late_fees),
      no_partial_payments_after_grace_period: yesNo(settings.no_partial_payments_after_grace_period),
    });
    const { partial_payments, ...limits } = this.formGroup.controls;
    // Cleared limits do not come back: with a limit on, switching off and on again leaves it
    // false.
    partial_payments.valueChanges.subscribe((isOn) => {
      if (!isOn) for (const limit of Object.values(limits)) limit.setValue(false);
    });
  }
}
