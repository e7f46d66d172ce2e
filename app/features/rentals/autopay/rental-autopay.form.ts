import { FormControl, FormGroup, Validators } from '@angular/forms';
import { RecurrenceFrequency } from '@app/core/model/recurrence-frequency';
import { AutopayDueDayOption, type AutopayTerms, type TenantRecurring, autopayDueDayOptions, getAllowedDates } from '../api/autopay';

const { AutopayOnDueDay, Autopay5DaysBeforeDueDay } = AutopayDueDayOption;

/** The tenant's own share, or the whole rent. */
export const shareOf = ({ amount, split }: Pick<TenantRecurring, 'amount' | 'split'>): number => (split.length ? split[0]!.amount : amount);

export const getAutopayOptions = (frequency: RecurrenceFrequency): readonly AutopayDueDayOption[] =>
  frequency === RecurrenceFrequency.Frequency1day ? [AutopayOnDueDay] : autopayDueDayOptions;

/** What is chosen already, or what most would choose. */
export function getAutopayData(recurring: TenantRecurring): Omit<AutopayTerms, 'source_id'> & { source_id: number | null } {
  const { autopay, meta, period } = recurring;
  if (autopay?.is_enabled) return autopay;
  return {
    amount: shareOf(recurring),
    end_date: getAllowedDates(recurring, meta.autopay.dates.maxEndDate).at(-1) ?? '',
    days_before_due: period === RecurrenceFrequency.Frequency1day ? AutopayOnDueDay : Autopay5DaysBeforeDueDay,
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
