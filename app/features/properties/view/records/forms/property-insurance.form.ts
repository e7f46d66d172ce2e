/*
 * Builds the form for one insurance, empty or filled from an existing record, and ties two of its
 * fields to the reminder switch. Whenever the switch changes, the period is enabled or disabled
 * and the expiration date becomes required or optional.
 */
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { FormModel } from '@app/ui/forms/model/form-model';
import { FormValidators } from '@app/ui/forms/validation/validators/form-validators';
import type { Insurance } from '../../../api/home-records';

export class PropertyInsuranceForm extends FormModel {
  override readonly formGroup;

  constructor(data?: Insurance) {
    super();
    const upTo = (length: number) => Validators.maxLength(length);
    this.formGroup = new FormGroup({
      company_name: new FormControl(data?.company_name ?? '', [Validators.required, upTo(64)]),
      company_www: new FormControl(data?.company_www ?? '', [Validators.required, upTo(128), FormValidators.url]),
      policy_number: new FormControl(data?.policy_number, [Validators.minLength(3), upTo(20)]),
      price: new FormControl(data?.price),
      effective_date: new FormControl(data?.effective_date),
      expiration_date: new FormControl(data?.expiration_date),
      notification: new FormControl(data?.notification ?? false, { nonNullable: true }),
      notification_period: new FormControl(data?.notification_period, Validators.required),
      agent_name: new FormControl(data?.agent_name, upTo(50)),
      agent_email: new FormControl(data?.agent_email, Validators.email),
      agent_phone: new FormControl(data?.agent_phone, FormValidators.phoneNumber()),
      details: new FormControl(data?.details, upTo(500)),
    });
    const { notification } = this.formGroup.controls;
    notification.valueChanges.subscribe(() => this.fitToReminder());
    // valueChanges doesn't emit the starting value, so the rule is applied once by hand. Without
    // this a new form, where the reminder is off, would still demand a period.
    this.fitToReminder();
  }

  /** A reminder needs the day before which it comes. */
  private fitToReminder(): void {
    const { notification, notification_period, expiration_date } = this.formGroup.controls;
    // Angular leaves disabled controls out of validation, so the period's own required rule counts
    // only while the reminder is on.
    if (notification.value) notification_period.enable();
    else notification_period.disable();
    // This replaces the validators of the date, and null removes them.
    expiration_date.setValidators(notification.value ? Validators.required : null);
    // Setting validators doesn't check the present value again. Without this call an empty date
    // would keep its old status after the switch.
    expiration_date.updateValueAndValidity();
  }
}
