/*
 * Builds the form for an interested party out of whatever is known of them, with the length limits
 * that the policies set.
 */
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { FormModel } from '@app/ui/forms/model/form-model';
import type { LeaseLossPayee } from '../../api/lease';
import { LOSS_PAYEE_LIMIT } from './lease-insurance.helper';

/** Whom the tenants' policies name beside them. */
export class LeaseLossPayeeForm extends FormModel {
  override readonly formGroup;

  constructor(payee?: Partial<LeaseLossPayee> | null) {
    super();
    // Null and undefined become empty text, which the required rule then refuses. Name and address
    // pass the policies' tighter limit of 50; the other fields keep 255. The second address line
    // is built apart, as it may stay empty.
    const required = (value: string | null | undefined, limit = 255) =>
      new FormControl(value ?? '', { nonNullable: true, validators: [Validators.required, Validators.maxLength(limit)] });
    this.formGroup = new FormGroup({
      name: required(payee?.name, LOSS_PAYEE_LIMIT),
      address1: required(payee?.address1, LOSS_PAYEE_LIMIT),
      address2: new FormControl(payee?.address2 ?? null),
      city: required(payee?.city),
      state: required(payee?.state),
      zip: required(payee?.zip),
    });
  }
}
