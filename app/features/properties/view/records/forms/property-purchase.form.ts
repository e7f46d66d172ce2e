/*
 * Builds the controls for a property purchase, filled from an existing record or left at starting
 * values, together with the limits they must keep.
 */
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { DepreciationRecoveryPeriod } from '@app/features/reports/api/depreciation';
import { FormModel } from '@app/ui/forms/model/form-model';
import type { Purchase } from '../../../api/home-records';

export class PropertyPurchaseForm extends FormModel {
  override readonly formGroup;

  constructor(data?: Purchase) {
    super();
    // Passes an empty control, so a down payment may be left out, while -1 is rejected. Price
    // needs the required rule besides.
    const notNegative = Validators.min(0);
    // The years fall back to the default period just for null or undefined: a stored 0 stays 0,
    // and 101 fails the maximum.
    this.formGroup = new FormGroup({
      price: new FormControl(data?.price, [Validators.required, notNegative]),
      date: new FormControl(data?.date, Validators.required),
      down_payment: new FormControl(data?.down_payment, notNegative),
      depreciable_years_remaining: new FormControl(data?.depreciable_years_remaining ?? DepreciationRecoveryPeriod.TwentySevenAndHalf, {
        nonNullable: true,
        validators: [Validators.required, notNegative, Validators.max(100)],
      }),
      annual_depreciation: new FormControl(data?.annual_depreciation, notNegative),
      land_value: new FormControl(data?.land_value, notNegative),
      details: new FormControl(data?.details, Validators.maxLength(500)),
      files: new FormControl(data?.files ?? [], { nonNullable: true }),
    });
  }
}
