import { FormControl, FormGroup, Validators } from '@angular/forms';
import { together } from '@app/ui/forms/model/form-changes';
import { FormModel } from '@app/ui/forms/model/form-model';
import { DateTime } from '@app/ui/services/dates/date-time';
import type { Payment } from '../api/payment';
import { type PaymentMethod, isRequiredMethodDetails } from '../api/payment-method';
import type { Transaction } from '../api/transaction';

const details = (value: string | null = null) => new FormControl(value, Validators.maxLength(150));

/** How it was paid. Some methods have a number or the like, and some forms insist on it; what came online stays as it came. */
export function methodControls({ method = null, method_details = null, online = null }: Partial<Payment> = {}, isRequired = false) {
  const controls = together({
    method: new FormControl<PaymentMethod | null>({ value: method, disabled: !!online }),
    method_details: new FormControl(
      { value: method_details, disabled: !!online || !isRequiredMethodDetails(method) },
      isRequired ? Validators.required : null,
    ),
  });
  controls.method.valueChanges.subscribe((chosen) => {
    controls.method_details[isRequiredMethodDetails(chosen) ? 'enable' : 'disable']({ emitEvent: false });
  });
  return controls;
}

/** Records a payment of today, or changes one. In patch mode its day and amount stay. */
export class PaymentFormModel extends FormModel {
  readonly formGroup;

  constructor(transaction: Transaction, payment: Payment | undefined, maxAmount: number, today: DateTime, isPatch = false) {
    super();
    this.formGroup = new FormGroup({
      client_id: new FormControl({ value: payment?.client_id ?? transaction.client?.id ?? null, disabled: !!payment }),
      date: new FormControl({ value: DateTime.from(payment?.date ?? today).format(), disabled: isPatch }, Validators.required),
      amount: new FormControl<number | null>({ value: payment?.amount || transaction.balance || 0, disabled: isPatch }),
      details: details(payment?.details),
      ...methodControls(payment),
      files: new FormControl<Payment['files']>(payment?.files ?? []),
    });
    this.limitAmount(maxAmount);
  }

  limitAmount(maxAmount: number): void {
    const { amount } = this.formGroup.controls;
    amount.setValidators([Validators.required, Validators.min(0.01), Validators.max(maxAmount)]);
    amount.updateValueAndValidity();
  }
}

export const goesBackOnline = ({ online }: Pick<Payment, 'online'>): boolean => !!online?.token && !online.refund_refusal;

/** Gives back what is left of a payment, or less. */
export class PaymentRefundFormModel extends FormModel {
  readonly formGroup;

  constructor(payment: Payment) {
    super();
    const { online, refundable } = payment;
    this.formGroup = new FormGroup({
      amount: new FormControl<number | null>(refundable, [Validators.required, Validators.min(0.01), Validators.max(refundable)]),
      details: details(''),
      // What can't go back the way it came goes back in any other.
      ...methodControls(online && !goesBackOnline(payment) ? {} : payment, true),
    });
  }
}
