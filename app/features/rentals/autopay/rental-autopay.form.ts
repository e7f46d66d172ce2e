import { FormControl, FormGroup, Validators } from '@angular/forms';
import { RecurrenceFrequency } from '@app/core/model/recurrence-frequency';
import {
  AutopayDueDayOption,
  type AutopayTerms,
  type TenantRecurring,
  autopayDueDayOptions,
  getAllowedDates,
  shareOf,
  usualDueDayOption,
} from '../api/autopay';

export const getAutopayOptions = (frequency: RecurrenceFrequency): readonly AutopayDueDayOption[] =>
  frequency === RecurrenceFrequency.Frequency1day ? [AutopayDueDayOption.AutopayOnDueDay] : autopayDueDayOptions;

/** What is chosen already, or what most would choose. */
export function getAutopayData(recurring: TenantRecurring): Omit<AutopayTerms, 'source_id'> & { source_id: number | null } {
  const { autopay, meta, period } = recurring;
  if (autopay?.is_enabled) return autopay;
  const { nextInitiationDates } = meta.autopay.dates;
  // Shortly before the last rent, it is too late for the usual one.
  const days_before_due = [...getAutopayOptions(period)].reverse().find((days) => nextInitiationDates[days]) ?? usualDueDayOption(period);
  return {
    amount: shareOf(recurring, days_before_due),
    end_date: getAllowedDates(recurring, meta.autopay.dates.maxEndDate).at(-1) ?? '',
    days_before_due,
    source_id: autopay?.source_id ?? null,
  };
}

export class RentalAutopayForm {
  readonly formGroup = new FormGroup({
    amount: new FormControl<number | null>(null, [Validators.required, Validators.min(0.01)]),
    days_before_due: new FormControl<AutopayDueDayOption | null>(null, Validators.required),
    end_date: new FormControl<string | null>(null, Validators.required),
    source_id: new FormControl<number | null>(null, Validators.required),
    confirmed: new FormControl(false, Validators.requiredTrue),
  });
}
