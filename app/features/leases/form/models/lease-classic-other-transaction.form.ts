/*
 * Builds the form row for a charge beside rent and deposits, and keeps its due day in step with
 * the period and the first date. Whether the charge has an id decides which controls are open.
 * Locked controls still count in the raw value, which is what the mapper reads.
 */
import { FormControl, FormGroup, Validators } from '@angular/forms';
import type { RecurrenceFrequency } from '@app/core/model/recurrence-frequency';
import type { LeaseDateService } from '@app/features/accounting/recurring/api/lease-date.service';
import { hasDueDay } from '@app/features/accounting/recurring/api/recurrence-dates';
import { FormModel } from '@app/ui/forms/model/form-model';
import { DateTime } from '@app/ui/services/dates/date-time';
import { merge } from 'rxjs';
import type { LeaseOtherCharge } from '../../api/lease-write';
import { splitValidator } from '../../shared/lease-split.form';
import { amountControl, followAmount, newShares } from './charge';

/** A charge beside rent and deposits. Once something of it is posted, its account, schedule and first date stay. */
export class LeaseClassicOtherTransactionForm extends FormModel {
  override readonly formGroup;

  /**
   * With an id, account and period are locked and the first date is no longer required. The day is
   * the other way round: it opens only for a stored charge whose period has a due day, and is
   * counted for a new one.
   */
  constructor(
    private readonly leaseDateService: LeaseDateService,
    { id, account_id, account_sub_id, amount, day, period, invoice_date, split }: Partial<LeaseOtherCharge>,
  ) {
    super();
    this.formGroup = new FormGroup(
      {
        id: new FormControl(id ?? null),
        account_id: new FormControl(account_id ?? null, Validators.required),
        account_sub_id: new FormControl(account_sub_id ?? null),
        /** The chosen one of both. */
        account_temp_id: new FormControl({ value: account_sub_id ?? account_id ?? null, disabled: !!id }, Validators.required),
        amount: amountControl(amount),
        day: new FormControl({ value: day ?? null, disabled: !id || !hasDueDay(period) }),
        /** 0 for one that is posted once. */
        period: new FormControl<RecurrenceFrequency | 0>(
          { value: period ?? 0, disabled: !!id },
          { nonNullable: true, validators: Validators.required },
        ),
        is_recurring: new FormControl(!!period, { nonNullable: true }),
        invoice_date: new FormControl(invoice_date ? DateTime.from(invoice_date).format() : null, id ? [] : Validators.required),
        split: newShares(split),
      },
      splitValidator,
    );
    followAmount(this.formGroup);
    // A stored charge with period 0, such as id 8 in the spec, also has its amount locked.
    const { controls } = this.formGroup;
    // All of it is invoiced: what is wrong is put right at the invoice.
    if (id && !period) controls.amount.disable();
    merge(controls.invoice_date.valueChanges, controls.period.valueChanges).subscribe(() => {
      // Read raw for two reasons: a stored charge has its period disabled, which the plain value
      // leaves out, and the group's value isn't updated yet when the event of a single control
      // fires.
      const { period: chosen, invoice_date: first } = this.formGroup.getRawValue();
      // Patching reaches the disabled day as well. It is silent, so the group doesn't report one
      // change twice.
      this.formGroup.patchValue({ is_recurring: !!chosen, day: this.leaseDateService.getDueDay(chosen, first) }, { emitEvent: false });
    });
  }
}

export type LeaseClassicOtherTransactionGroup = LeaseClassicOtherTransactionForm['formGroup'];
