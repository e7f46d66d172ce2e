/*
 * Holds one source of income, which may be a job or something else. Two subscriptions keep the
 * fields consistent: moving between a job and another source clears the rest of the form, and
 * changing `is_current` clears the end date. Both belong to controls of this form and need no
 * separate cleanup.
 */
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { GeoAddressFormModel } from '@app/ui/forms/address/geo-address-form.model';
import { FormModel } from '@app/ui/forms/model/form-model';
import { AmountLimit } from '@app/ui/forms/options/amount-limit.options';
import { FormValidators } from '@app/ui/forms/validation/validators/form-validators';
import { type Income, IncomeType, IncomeTypeHelper } from '../api/renter-profile';

/** Drawn by `income-fields`. */
export class IncomeFormModel extends FormModel {
  override readonly formGroup;

  /**
   * A new income starts as a current full-time job.
   */
  constructor(income?: Partial<Income> | null) {
    super();
    this.formGroup = new FormGroup({
      type: new FormControl(income?.type ?? IncomeType.FullTime, { nonNullable: true, validators: Validators.required }),
      is_current: new FormControl(income?.is_current ?? true, { nonNullable: true }),
      start_date: new FormControl(income?.start_date ?? null),
      end_date: new FormControl(income?.end_date ?? null),
      name: new FormControl(income?.name ?? null, Validators.maxLength(127)),
      position: new FormControl(income?.position ?? null, Validators.maxLength(127)),
      income: new FormControl(income?.income ?? null, [Validators.min(0), Validators.max(AmountLimit.MAX)]),
      office: new FormControl(income?.office ?? null, Validators.maxLength(24)),
      address: new GeoAddressFormModel(income?.address).formGroup,
      work_phone: new FormControl(income?.work_phone ?? null, FormValidators.phoneNumber()),
      supervisor_name: new FormControl(income?.supervisor_name ?? null, Validators.maxLength(128)),
      supervisor_email: new FormControl(income?.supervisor_email ?? null, [Validators.email, Validators.maxLength(64)]),
      supervisor_phone: new FormControl(income?.supervisor_phone ?? null, FormValidators.phoneNumber()),
    });
    const { type, is_current, end_date } = this.formGroup.controls;
    // Remembered because `type.value` is already the new one when the subscription runs. Going
    // from one kind of job to another leaves this true and keeps the entries, while going from a
    // job to a pension starts over.
    let wasJob = IncomeTypeHelper.isEmployed(type.value);
    type.valueChanges.subscribe((next) => {
      const isJob = IncomeTypeHelper.isEmployed(next);
      if (isJob !== wasJob) this.startOver(next);
      wasJob = isJob;
    });
    // Runs on every emission, in both directions. Code that patches both fields has to name
    // `is_current` before `end_date`, or the new end date is lost.
    is_current.valueChanges.subscribe(() => end_date.reset());
  }

  /** Hardly anything of a job is true of a pension. */
  private startOver(type: IncomeType): void {
    // Resetting sets `type` again. If that emitted, the subscription would run with `wasJob` still
    // unchanged and call this method without end. The other fields become null, except
    // `is_current`, which returns to the value the form was built with.
    this.formGroup.reset({ type }, { emitEvent: false });
    // A reset marks the form as pristine, although the user has just changed it.
    this.formGroup.markAsDirty();
  }
}
