/*
 * Builds the form of a purchase, with a rule that spans two fields, and turns its raw values into
 * the parameters of a calculation. The land value is checked against the price, so a change of
 * either one has to run that check.
 */
import { FormControl, FormGroup, type ValidatorFn, Validators } from '@angular/forms';
import { toCents } from '@app/core/model/money';
import { FormModel } from '@app/ui/forms/model/form-model';
import type { DepreciationParameters } from '../api/depreciation';

/**
 * The end of the fiscal year is not a field; toParameters adds it.
 */
type Values = Omit<DepreciationParameters, 'end_of_fiscal_year'> & { property_id: number };

/** Land is not written off, and can't be worth more than all of it. */
const noMoreThanPrice: ValidatorFn = ({ parent, value }) => {
  // There is no parent while the control is being constructed, as it joins its group later.
  const price = parent?.get('price')?.value as number | null | undefined;
  // Compared in cents, so fractions of a cent don't decide. Equal amounts pass: with land at
  // 550,000 a price of 500,000 is refused, one of 550,000 is not.
  return price != null && toCents(value as number) > toCents(price)
    ? { pattern: { reason: $localize`The land can't be worth more than the price` } }
    : null;
};

export class DepreciationTrackerForm extends FormModel {
  override readonly formGroup;

  constructor() {
    super();
    const { max, min, required } = Validators;
    this.formGroup = new FormGroup({
      property_id: new FormControl<number | null>(null),
      price: new FormControl<number | null>(null, [required, min(0.1)]),
      depreciable_years_remaining: new FormControl<number | null>(null, [required, min(0.1), max(100)]),
      date: new FormControl<string | null>(null, required),
      land_value: new FormControl<number | null>(null, [min(0), noMoreThanPrice]),
    });
    const { land_value, price } = this.formGroup.controls;
    // Angular validates a control when its own value changes. Without this, land refused at a
    // price of 500,000 would keep its error after the price rises to 650,000.
    price.valueChanges.subscribe(() => land_value.updateValueAndValidity());
  }

  static toParameters(entered: object): DepreciationParameters {
    const { property_id, ...parameters } = entered as Values;
    return { ...parameters, end_of_fiscal_year: 12 };
  }
}
