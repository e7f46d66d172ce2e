import { FormControl, FormGroup, Validators } from '@angular/forms';
import { type AutopayDueDayOption, type AutopayTerms, type TenantRecurring, autopayDueDayOptions, getAllowedDates } from '../api/autopay';

/** Those for which it isn't too late. */
export const getAutopayOptions = ({ meta }: TenantRecurring): AutopayDueDayOption[] =>
  autopayDueDayOptions.filter((days) => meta.autopay.dates.nextInitiationDates[days]);

/** What is chosen already, or what most would choose. */
export function getAutopayData(recurring: TenantRecurring): { [Key in keyof AutopayTerms]: AutopayTerms[Key] | null } {
  const { autopay, meta } = recurring;
  if (autopay?.is_enabled) return autopay;
  const days_before_due = getAutopayOptions(recurring).at(-1) ?? null;
  return {
    amount: meta.autopay.nextAmounts[days_before_due ?? 0] ?? null,
    end_date: getAllowedDates(recurring, meta.autopay.dates.maxEndDate).at(-1) ?? null,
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
