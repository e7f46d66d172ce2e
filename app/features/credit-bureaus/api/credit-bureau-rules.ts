import { fromCents, toCents } from '@app/core/model/money';
import { addDays, inMonth } from '@app/features/accounting/recurring/api/recurrence-dates';
import {
  type BackRentPeriod,
  type BackRentPeriods,
  type CreditBureau,
  CreditBureauConfig,
  CreditBureauWizardState,
  type ProductCoupon,
} from './credit-bureau';

const { BACK_RENT_PRICE, PAYMENT_DATE, REPORTING_DATE, SUBSCRIPTION_PRICE } = CreditBureauConfig;

const prices: Record<CreditBureauWizardState, number> = {
  [CreditBureauWizardState.BackRent]: toCents(BACK_RENT_PRICE),
  [CreditBureauWizardState.Subscription]: toCents(SUBSCRIPTION_PRICE),
  [CreditBureauWizardState.Both]: toCents(SUBSCRIPTION_PRICE) + toCents(BACK_RENT_PRICE),
};

/** In cents. What is left of one goes. */
export function priceOf(state: CreditBureauWizardState, coupon?: ProductCoupon | null): number {
  const full = prices[state];
  if (!coupon) return full;
  const price = coupon.percent_off ? (full * (100 - coupon.percent_off)) / 100 : full - (coupon.amount_off ?? 0);
  return Math.max(0, Math.floor(price));
}

export const priceOfMonths = (count: number): number => fromCents(toCents(SUBSCRIPTION_PRICE) * count);

/** The last day on which the bureau was told, as all days here "yyyy-MM-dd". */
export function lastReportingDate(today: string): string {
  const date = inMonth(today, REPORTING_DATE);
  return date <= today ? date : inMonth(addDays(inMonth(today, 1), -1), REPORTING_DATE);
}

/** The first payment day after `date`. */
export function nextPaymentDate(date: string): string {
  const day = inMonth(date, PAYMENT_DATE);
  return day > date ? day : inMonth(addDays(inMonth(date, 31), 1), PAYMENT_DATE);
}

/** Those of the present lease that can be reported afterwards. */
export const getBackRentPeriods = (periods: readonly BackRentPeriod[], today: string): BackRentPeriod[] =>
  periods.filter(({ date }) => date.slice(0, 10) <= lastReportingDate(today));

/** Past months are sold once. */
export const hasBackRent = (
  { past_periods, active_periods }: BackRentPeriods,
  subscription: Pick<CreditBureau, 'back_rent_report_added_at'> | null,
  today: string,
): boolean => !subscription?.back_rent_report_added_at && (past_periods.length > 0 || getBackRentPeriods(active_periods, today).length > 0);
