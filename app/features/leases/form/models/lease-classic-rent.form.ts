import { FormControl, FormGroup, Validators } from '@angular/forms';
import { RecurrenceFrequency } from '@app/core/model/recurrence-frequency';
import type { LeaseDateService } from '@app/features/accounting/recurring/api/lease-date.service';
import { hasDueDay } from '@app/features/accounting/recurring/api/recurrence-dates';
import { FormModel } from '@app/ui/forms/model/form-model';
import { DateTime } from '@app/ui/services/dates/date-time';
import { merge } from 'rxjs';
import type { LandlordLease } from '../../api/lease-write';
import { splitValidator } from '../../shared/lease-split.form';
import { amountControl, followAmount, newShares } from './charge';

/** The rent, posted again and again, unless the landlord has switched that off. */
export class LeaseClassicRentForm extends FormModel {
  override readonly formGroup = new FormGroup(
    {
      /** Once something of it is posted, its first date stays. */
      id: new FormControl<number | null>(null),
      is_zero: new FormControl(false, { nonNullable: true }),
      amount: amountControl(),
      day: new FormControl<number | null>({ value: null, disabled: true }),
      period: new FormControl(RecurrenceFrequency.Frequency1month, { nonNullable: true, validators: Validators.required }),
      invoice_date: new FormControl<string | null>(null, Validators.required),
      split: newShares(),
    },
    splitValidator,
  );
  private storedDay: number | null = null;
  private storedDate: string | null = null;

  constructor(private readonly leaseDateService: LeaseDateService) {
    super();
    const { invoice_date, period } = this.formGroup.controls;
    merge(invoice_date.valueChanges, period.valueChanges).subscribe(() => this.updateDay());
    followAmount(this.formGroup);
  }

  /** A new one is that of the home, from the first day on. */
  setFromLease({ lease_transactions: { rent }, property_unit, rent_from }: LandlordLease): void {
    this.storedDay = rent?.day ?? null;
    this.storedDate = DateTime.from(rent?.invoice_date ?? rent_from).format();
    this.formGroup.setControl('split', newShares(rent?.split));
    this.formGroup.patchValue({
      id: rent?.id ?? null,
      amount: rent?.amount || property_unit.price || null,
      period: rent?.period || RecurrenceFrequency.Frequency1month,
      invoice_date: this.storedDate,
    });
    this.toggleIsZero(!!rent?.meta.is_zero);
  }

  /** What isn't posted need not be right. */
  toggleIsZero(on: boolean): void {
    this.formGroup.controls.is_zero.setValue(on);
    if (on) this.formGroup.disable();
    else this.formGroup.enable();
    this.toggleEnable('day', !on && this.hasOwnDay);
  }

  /** Before the first invoice, the day follows from its date. */
  private get hasOwnDay(): boolean {
    const { id, period } = this.formGroup.getRawValue();
    return !!id && hasDueDay(period);
  }

  private get nextDay(): number | null {
    const { period, invoice_date } = this.formGroup.getRawValue();
    return this.leaseDateService.getDueDay(period, invoice_date);
  }

  private updateDay(): void {
    const { period, invoice_date } = this.formGroup.getRawValue();
    // The first invoice of a renewal may stand beside its due day.
    const isStored = this.hasOwnDay || (hasDueDay(period) && invoice_date === this.storedDate);
    const day = isStored ? (this.storedDay ?? this.nextDay) : this.nextDay;
    this.formGroup.controls.day.setValue(day, { emitEvent: false });
    this.toggleEnable('day', this.formGroup.enabled && this.hasOwnDay);
  }
}
