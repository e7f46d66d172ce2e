/*
 * Describes the depreciation report: the recovery periods on offer, the parameters sent, the
 * schedule that comes back and its display. The enum feeds the list of period options, to which a
 * purchase can add a value of its own. The answer joins one summary with a row for each year, and
 * the tracker at the end picks charts, blocks and columns by the keys of those types.
 */
import { ChartColor } from '@app/ui/display/chart/chart-color';
import type { Purchase } from '@app/features/properties/api/home-records';
import type { SelectOption } from '@app/ui/forms/options/select-option';
import { ReportType } from './report-type';
import type { Schedule, Tracker, TrackerData } from './tracker';

/** In years. */
export enum DepreciationRecoveryPeriod {
  Three = 3,
  Five = 5,
  Seven = 7,
  Ten = 10,
  Fifteen = 15,
  Twenty = 20,
  TwentyTwo = 22,
  /**
   * Two of the periods are fractions, so code that handles them must not round or parse them as
   * whole numbers.
   */
  TwentySevenAndHalf = 27.5,
  Thirty = 30,
  ThirtyOneAndHalf = 31.5,
  ThirtyNine = 39,
  Forty = 40,
}

/**
 * A numeric enum also holds its names as values, because of the reverse mapping, and the filter
 * leaves just the numbers. The options below work on a copy, so sorting does not touch this array.
 * There a further period of 12 lands between 10 and 15, a further 5 is dropped by the Set as a
 * duplicate, and null or 0 adds nothing.
 */
const periods = Object.values(DepreciationRecoveryPeriod).filter((value) => typeof value === 'number');

/** With that of a purchase, which may be another one. */
export const recoveryPeriodOptions = (further?: number | null): SelectOption<number>[] =>
  [...new Set(further ? [...periods, further] : periods)]
    .sort((one, other) => one - other)
    .map((key) => ({ key, value: key === 1 ? $localize`${key}:count: Year` : $localize`${key}:count: Years` }));

export interface DepreciationParameters {
  price: number;
  depreciable_years_remaining: number;
  date: string;
  /**
   * Null is allowed, so a calculation can be requested without a land value.
   */
  land_value: number | null;
  /** Its last month. */
  end_of_fiscal_year: 12;
}

/** One for each year. */
export interface DepreciationRow {
  /**
   * No column shows it, and this tracker sets no heading by year.
   */
  paymentYear: number;
  paymentDate: string;
  beginningBookValue: number;
  annualExpense: number;
  accumulatedAmount: number;
  endingBookValue: number;
}

export interface DepreciationSummary {
  final_payment_date: string;
  first_payment_date: string;
  annual_depreciation: number;
  /** Of this year. */
  depreciation_expense: number;
  /** Up to the end of this year. */
  accumulated_depreciation: number;
}

export type Depreciation = Schedule<DepreciationSummary, DepreciationRow>;

/**
 * Null when there is no purchase to fill the form from.
 */
export type DepreciationData = TrackerData<{ purchase: Purchase | null }>;

/**
 * Typed by the summary's keys, so a field without a title does not compile.
 */
export const depreciationSummaryBlockI18n: Record<keyof DepreciationSummary, string> = {
  final_payment_date: $localize`Final payment date`,
  first_payment_date: $localize`First payment date`,
  annual_depreciation: $localize`Annual depreciation`,
  depreciation_expense: $localize`Depreciation expense this year`,
  accumulated_depreciation: $localize`Accumulated by the end of this year`,
};

/**
 * The texts double as legend keys, and two of them as column titles, so chart data must be keyed
 * by these same constants.
 */
export const depreciationLabels = {
  BeginningValue: $localize`Beginning book value`,
  AccumulatedAmount: $localize`Accumulated depreciation`,
  FirstPayment: $localize`First payment`,
  AnnualDepreciation: $localize`Annual depreciation`,
  LastPayment: $localize`Last payment`,
};

/**
 * The kind has no default here, so each block states whether it is a date or money.
 */
const block = (key: keyof DepreciationSummary, kind: 'day' | 'money') => ({ key, kind, title: depreciationSummaryBlockI18n[key] });

/**
 * Only the annual expense is summed. The accumulated amount is already a running total: expenses
 * of 100 in three years give 100, 200 and 300, and adding those up would show 600 instead of 300.
 */
export const depreciationTracker: Tracker<DepreciationSummary, DepreciationRow> = {
  type: ReportType.Depreciation,
  tableId: 'depreciationTable',
  charts: {
    depreciationBalanceChart: {
      title: $localize`Book value`,
      legend: { [depreciationLabels.BeginningValue]: ChartColor.Progress, [depreciationLabels.AccumulatedAmount]: ChartColor.Primary },
    },
    depreciationPaymentChart: {
      title: $localize`Depreciation expense`,
      legend: {
        [depreciationLabels.FirstPayment]: ChartColor.Progress,
        [depreciationLabels.AnnualDepreciation]: ChartColor.Primary,
        [depreciationLabels.LastPayment]: ChartColor.Info,
      },
    },
  },
  summary: [
    block('final_payment_date', 'day'),
    block('first_payment_date', 'day'),
    block('annual_depreciation', 'money'),
    block('depreciation_expense', 'money'),
    block('accumulated_depreciation', 'money'),
  ],
  columns: [
    { key: 'paymentDate', title: $localize`Payment date`, kind: 'day' },
    { key: 'beginningBookValue', title: depreciationLabels.BeginningValue, kind: 'money' },
    { key: 'annualExpense', title: $localize`Depreciation expense`, kind: 'money', isSummed: true },
    { key: 'accumulatedAmount', title: depreciationLabels.AccumulatedAmount, kind: 'money' },
    { key: 'endingBookValue', title: $localize`Ending book value`, kind: 'money' },
  ],
};
