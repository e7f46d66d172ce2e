/*
 * Builds the form for one loan, empty or filled from an existing record. Title, amount, rate,
 * start date and term are required, and the rest may stay blank.
 */
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { FormModel } from '@app/ui/forms/model/form-model';
import { FormValidators } from '@app/ui/forms/validation/validators/form-validators';
import type { Loan } from '../../../api/home-records';

export class PropertyLoanForm extends FormModel {
  override readonly formGroup;

  constructor(data?: Loan) {
    super();
    // Both ends are allowed: with 1 and 88 a term of 88 passes, while 0 and 89 fail. Required is
    // needed as well, because min and max accept an empty value.
    const between = (min: number, max: number) => [Validators.required, Validators.min(min), Validators.max(max)];
    const upTo = (length: number) => Validators.maxLength(length);
    // The optional contact fields are still checked once filled: an empty email passes, but a
    // malformed one makes the whole group invalid.
    this.formGroup = new FormGroup({
      title: new FormControl(data?.title ?? '', [Validators.required, upTo(255)]),
      total_amount: new FormControl(data?.total_amount, [Validators.required, Validators.min(0.1)]),
      rate: new FormControl(data?.rate, between(0.01, 100)),
      start_date: new FormControl(data?.start_date, Validators.required),
      term: new FormControl(data?.term, between(1, 88)),
      type: new FormControl(data?.type),
      payments_due: new FormControl(data?.payments_due),
      current_balance: new FormControl(data?.current_balance),
      bank_name: new FormControl(data?.bank_name, upTo(50)),
      banker_name: new FormControl(data?.banker_name, upTo(50)),
      banker_email: new FormControl(data?.banker_email, Validators.email),
      banker_phone: new FormControl(data?.banker_phone, FormValidators.phoneNumber()),
    });
  }
}
