import { addDays, hasDueDay, inMonth, nextDate } from '@app/features/accounting/recurring/api/recurrence-dates';
import { RecurrenceFrequency } from '@app/core/model/recurrence-frequency';
import type { FeeSettings } from '@app/features/payments/api/payment-fee';
import type { PropertyType } from '@app/features/properties/api/property-terms';
import type { LeaseInvoicingType } from '@app/features/leases/api/lease';

/** Days before the due day on which a payment goes out. */
export enum AutopayDueDayOption {
  AutopayOnDueDay = 0,
  Autopay3DaysBeforeDueDay = 3,
  Autopay5DaysBeforeDueDay = 5,
}

export const autopayDueDayOptions: readonly AutopayDueDayOption[] = [
  AutopayDueDayOption.AutopayOnDueDay,
  AutopayDueDayOption.Autopay3DaysBeforeDueDay,
  AutopayDueDayOption.Autopay5DaysBeforeDueDay,
];

export const getDueDayOptions = (period: RecurrenceFrequency): readonly AutopayDueDayOption[] =>
  period === RecurrenceFrequency.Frequency1day ? [AutopayDueDayOption.AutopayOnDueDay] : autopayDueDayOptions;

/** What a tenant has chosen. */
export interface AutopayTerms {
  amount: number;
  end_date: string;
  days_before_due: AutopayDueDayOption;
  source_id: number;
}

export interface Autopay extends AutopayTerms {
  id: number;
  is_enabled: boolean;
}

/** The rent as the tenant may have it paid. */
export interface TenantRecurring {
  id: number;
  /** The lease. */
  item_id: number;
  property: { name: string; type: PropertyType; currency: string };
  account: { name: string };
  /** The landlord's account. */
  user_id: number;
  period: RecurrenceFrequency;
  day: number | null;
  start_date: string;
  /** Of the invoices posted so far. */
  last_date: string | null;
  amount: number;
  /** The tenant's own share alone. */
  split: readonly { client_id: number; amount: number }[];
  recurringable: { roommate_invoicing_type: LeaseInvoicingType };
  autopay: Autopay | null;
  meta: {
    /** What a payment costs, where the landlord takes any. */
    fee_settings: FeeSettings | null;
    autopay: {
      canSetupAutopay: boolean;
      /** `nextInitiationDates` are by `days_before_due`: without one, it is too late for that. */
      dates: { maxEndDate: string; nextInitiationDates: Partial<Record<AutopayDueDayOption, string>> };
      /** What the tenant owes of the rent that is paid first, by the same: the next ones may differ. */
      nextAmounts: Partial<Record<AutopayDueDayOption, number>>;
    };
  };
}

type Schedule = Pick<TenantRecurring, 'last_date' | 'start_date' | 'day' | 'period'>;

const { Frequency1week, Frequency2week, Frequency4week, Frequency1year } = RecurrenceFrequency;

/** The due day from which on an end can be chosen. */
export function getAllowedFromDate(start: string, dueDay: number | null): string {
  if (!dueDay) return start;
  const date = inMonth(start, dueDay);
  return date < start ? inMonth(addDays(inMonth(start, 31), 1), dueDay) : date;
}

/** What comes by weeks is promised for a year at most. */
export function getAllowedToDate(from: string, maxEndDate: string, period: RecurrenceFrequency): string {
  const year = nextDate(from, null, Frequency1year);
  return maxEndDate > year && [Frequency1week, Frequency2week, Frequency4week].includes(period) ? year : maxEndDate;
}

/** The due days that can be the last one, as "yyyy-MM-dd": the host asks the same. */
export function getAllowedDates({ last_date, start_date, day, period }: Schedule, maxEndDate: string): string[] {
  const dueDay = hasDueDay(period) ? day : null;
  const from = getAllowedFromDate(last_date ?? start_date, dueDay);
  const to = getAllowedToDate(from, maxEndDate, period);
  const dates: string[] = [];
  for (let date = from; date <= to; date = nextDate(date, dueDay, period)) dates.push(date);
  return dates;
}
