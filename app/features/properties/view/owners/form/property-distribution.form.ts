import { FormControl, FormGroup, Validators } from '@angular/forms';
import { toDateTime } from '@app/ui/services/dates/date-time';

export interface DistributionValue {
  isActive: boolean;
  amount: number | null;
  day: number | null;
  start_date: string | null;
}

/** Money that the owners get every month. */
export class PropertyDistributionForm extends FormGroup<{ [Key in keyof DistributionValue]: FormControl<DistributionValue[Key]> }> {
  /** Not while it follows the start date. */
  isDayFree = true;

  /**
   * Every value has a default, so a form can be made from nothing: switched off, with amount and
   * day empty and disabled. A start date given at creation is locked.
   */
  constructor({ isActive = false, amount = null, day = null, start_date = null }: Partial<DistributionValue> = {}) {
    super({
      isActive: new FormControl(isActive, { nonNullable: true, validators: Validators.required }),
      amount: new FormControl(amount, Validators.required),
      day: new FormControl(day, [Validators.required, Validators.max(31)]),
      start_date: new FormControl({ value: start_date, disabled: !!start_date }),
    });
    this.controls.isActive.valueChanges.subscribe(() => this.fitToSwitch());
    this.controls.start_date.valueChanges.subscribe((date) => {
      // Disabled controls emit value changes too, so a locked date must not overwrite the day. A
      // date on the 15th sets the day to 15.
      if (date && this.controls.start_date.enabled) this.controls.day.setValue(toDateTime(date).getDate());
    });
    // The subscription misses the initial value, so the state is fitted once by hand.
    this.fitToSwitch();
  }

  /**
   * Disabled controls are left out of validation, so an inactive distribution is valid without
   * amount or day. Call this again after changing `isDayFree`.
   */
  fitToSwitch(): void {
    const { isActive, amount, day } = this.controls;
    if (isActive.value) amount.enable();
    else amount.disable();
    if (isActive.value && this.isDayFree) day.enable();
    else day.disable();
  }
}
