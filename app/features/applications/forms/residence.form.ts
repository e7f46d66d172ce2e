/*
 * Builds the form group for one residence and ties some of its controls together, so that answers
 * which no longer apply are emptied. The address is a nested group with a model of its own.
 */
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { GeoAddressFormModel } from '@app/ui/forms/address/geo-address-form.model';
import { FormModel } from '@app/ui/forms/model/form-model';
import { AmountLimit } from '@app/ui/forms/options/amount-limit.options';
import { FormValidators } from '@app/ui/forms/validation/validators/form-validators';
import type { Residence } from '../api/renter-profile';

/** Drawn by `residence-fields`. */
export class ResidenceFormModel extends FormModel {
  override readonly formGroup;

  constructor(residence?: Partial<Residence> | null) {
    super();
    this.formGroup = new FormGroup({
      address: new GeoAddressFormModel(residence?.address).formGroup,
      is_current: new FormControl(residence?.is_current ?? true, { nonNullable: true }),
      move_in_date: new FormControl(residence?.move_in_date ?? null),
      move_out_date: new FormControl(residence?.move_out_date ?? null),
      month_payment: new FormControl(residence?.month_payment ?? null, [Validators.min(0), Validators.max(AmountLimit.MAX)]),
      no_manager: new FormControl(residence?.no_manager ?? false, { nonNullable: true }),
      no_manager_explain: new FormControl(residence?.no_manager_explain ?? null, Validators.maxLength(127)),
      manager_name: new FormControl(residence?.manager_name ?? null, Validators.maxLength(128)),
      email: new FormControl(residence?.email ?? null, [Validators.email, Validators.maxLength(128)]),
      phone: new FormControl(residence?.phone ?? null, FormValidators.phoneNumber()),
    });
    // Subscribed after the group is built, so the values from the record don't set off the resets
    // below.
    const { is_current, move_out_date, no_manager, no_manager_explain, manager_name, email, phone } = this.formGroup.controls;
    // Runs on every emission, in both directions: setting the same value again empties the date
    // too.
    is_current.valueChanges.subscribe(() => move_out_date.reset());
    // Ticking drops the manager's details and unticking drops the explanation; all four go back to
    // null.
    no_manager.valueChanges.subscribe(() => [no_manager_explain, manager_name, email, phone].forEach((control) => control.reset()));
  }
}
