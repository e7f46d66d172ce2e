/*
 * Describes the loan amortization report: what is sent to calculate it, what comes back, and how
 * it is displayed. The parameters go out with a request, and the answer is a Schedule that joins
 * one summary with a row for each payment. The tracker at the end then names the charts, summary
 * blocks and columns by the keys of those two types, so a renamed field must change in both
 * places.
 */
import { ChartColor } from '@app/ui/display/chart/chart-color';
import type { Loan } from '@app/features/properties/api/home-records';
import { ReportType } from './report-type';
import type { Schedule, Tracker, TrackerData } from './tracker';

export interface AmortizationParameters {
  /** In years. */
  term: number;
  total_amount: number;
  start_date: string;
  /** In percent. */
  rate: number;
}

/** One for each payment. */
export interface AmortizationRow {
  /**
   * Has no column of its own; the tracker names it as the heading instead.
   */
  paymentYear: number;
  paymentDate: string;
  beginningBalance: number;
  scheduledPayment: number;
  principal: number;
  interest: number;
  endingBalance: number;
}

/**
 * A new field needs a title in the record below, which the compiler enforces, and a block in the
 * tracker's summary, which it does not.
 */
export interface AmortizationSummary {
  scheduled_monthly_payment: number;
  number_of_payments: number;
  final_payment_date: string;
  total_principal_paid: number;
  total_interest_paid: number;
}

export type Amortization = Schedule<AmortizationSummary, AmortizationRow>;

/**
 * The loan can be null, so readers must cope with a form that has no loan to start from.
 */
export type AmortizationData = TrackerData<{
  loans: { key: number; value: string }[];
  loan: Loan | null;
}>;

export const amortizationSummaryBlockI18n: Record<keyof AmortizationSummary, string> = {
  scheduled_monthly_payment: $localize`Scheduled monthly payment`,
  number_of_payments: $localize`Number of payments`,
  final_payment_date: $localize`Final payment date`,
  total_principal_paid: $localize`Total principal paid`,
  total_interest_paid: $localize`Total interest paid`,
};

/**
 * These translated texts serve both as column titles and as legend keys, so chart data has to use
 * the same constants to match its colours.
 */
export const amortizationLabels = {
  Interest: $localize`Interest`,
  Principal: $localize`Principal`,
  EndingBalance: $localize`Ending balance`,
};

/**
 * Shared by all three charts, so interest and principal keep the same colours throughout.
 */
const parts = { [amortizationLabels.Interest]: ChartColor.Progress, [amortizationLabels.Principal]: ChartColor.Primary };

/**
 * Money is the default kind; only the count and the date have to name theirs.
 */
const block = (key: keyof AmortizationSummary, kind: 'day' | 'money' | 'number' = 'money') => ({
  key,
  kind,
  title: amortizationSummaryBlockI18n[key],
});

/**
 * Only payments, principal and interest are summed. Balances are states, not flows: for a balance
 * of 1000, then 900, a total of 1900 would mean nothing.
 */
export const amortizationTracker: Tracker<AmortizationSummary, AmortizationRow> = {
  type: ReportType.Amortization,
  tableId: 'amortizationTable',
  heading: 'paymentYear',
  charts: {
    amortizationPaymentChart: { title: $localize`Amortization payments`, legend: parts },
    amortizationBalanceChart: {
      title: $localize`Amortization balance`,
      legend: { ...parts, [amortizationLabels.EndingBalance]: ChartColor.ChartRed },
    },
    amortizationTotalChart: { title: $localize`Total paid`, legend: parts },
  },
  summary: [
    block('scheduled_monthly_payment'),
    block('number_of_payments', 'number'),
    block('final_payment_date', 'day'),
    block('total_principal_paid'),
    block('total_interest_paid'),
  ],
  columns: [
    { key: 'paymentDate', title: $localize`Payment date`, kind: 'day' },
    { key: 'beginningBalance', title: $localize`Beginning balance`, kind: 'money' },
    { key: 'scheduledPayment', title: $localize`Scheduled payment`, kind: 'money', isSummed: true },
    { key: 'principal', title: amortizationLabels.Principal, kind: 'money', isSummed: true },
    { key: 'interest', title: amortizationLabels.Interest, kind: 'money', isSummed: true },
    { key: 'endingBalance', title: amortizationLabels.EndingBalance, kind: 'money' },
  ],
};
