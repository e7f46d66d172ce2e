/*
 * Builds the loan form with its limits, and turns its raw values into the parameters of a
 * calculation. The two ids share the form with the loan's terms because the page syncs them with
 * the address.
 */
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { FormModel } from '@app/ui/forms/model/form-model';
import type { AmortizationParameters } from '../api/amortization';

type Values = AmortizationParameters & { property_id: number; loan_id: number };

export class AmortizationTrackerForm extends FormModel {
  override readonly formGroup;

  constructor(data: Partial<Values> = {}) {
    super();
    const { max, min, required } = Validators;
    this.formGroup = new FormGroup({
      property_id: new FormControl(data.property_id),
      loan_id: new FormControl(data.loan_id),
      term: new FormControl(data.term, [required, min(1), max(88)]),
      total_amount: new FormControl(data.total_amount, [required, min(0.1)]),
      start_date: new FormControl(data.start_date, required),
      rate: new FormControl(data.rate, [required, min(0.1), max(100)]),
    });
  }

  static toParameters(entered: object): AmortizationParameters {
    // Only the two ids are taken out. Whatever else the form holds is passed on, so a new control
    // ends up in the request too.
    const { loan_id, property_id, ...parameters } = entered as Values;
    return parameters;
  }
}
