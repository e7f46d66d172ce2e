/*
 * Builds the form for changing an existing invoice, with its values filled in and limits for the
 * amount that depend on what has been paid.
 */
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { difference } from '@app/core/model/money';
import type { StoredFile } from '@app/core/model/stored-file';
import { FormFilesHelper } from '@app/ui/files/upload/form-files.helper';
import { FormModel } from '@app/ui/forms/model/form-model';
import { DateTime } from '@app/ui/services/dates/date-time';
import type { Transaction } from '../api/transaction';

export class TransactionEditFormModel extends FormModel {
  /**
   * Its type comes from the assignment in the constructor, so each control stays typed without
   * being written down twice.
   */
  readonly formGroup;

  /** `isForOther`: it stands in the books of somebody who can't change it, and has paid for what it was. */
  constructor({ account_id, date, amount, balance, details, is_public, files, paid, recurring }: Transaction, isForOther = false) {
    super();
    // What is paid or discounted stays so.
    const settled = difference(amount, balance);
    // With an amount of 100 and a balance of 60, 40 is settled, so the new amount can't go below
    // 40. With nothing settled, `||` turns the 0 into a minimum of 0.01. The maximum is the
    // present amount only when `isForOther` holds and something is paid; otherwise `Infinity` lets
    // any amount pass. The date of a recurring invoice of the system is disabled, and so is
    // missing from the `value` of the group.
    this.formGroup = new FormGroup({
      account_id: new FormControl<number | null>(account_id, Validators.required),
      date: new FormControl({ value: DateTime.from(date).format(), disabled: !!recurring?.is_system }, Validators.required),
      amount: new FormControl<number | null>(amount, [
        Validators.required,
        Validators.min(settled || 0.01),
        Validators.max(isForOther && paid ? amount : Infinity),
      ]),
      details: new FormControl(details ?? '', Validators.maxLength(200)),
      is_public: new FormControl(is_public, { nonNullable: true }),
      files: new FormControl<StoredFile[]>(FormFilesHelper.getFormFiles(files ?? []), { nonNullable: true }),
    });
  }
}
