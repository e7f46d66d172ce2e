/*
 * Turns the rows of a loan's plan into figures for the charts. Interest and principal are summed
 * by year, and the balance chart gets these sums added up from year to year.
 */
import { fromCents, sum, toCents } from '@app/core/model/money';
import { type ChartData, type ChartRow, ChartTimeUnit } from '@app/ui/display/chart/chart-data';
import { ChartDataHelper } from '@app/ui/display/chart/chart-data.helper';
import { type AmortizationRow, amortizationLabels } from '../api/amortization';

/** Figures of several years. */
export const overYears = (years: readonly number[], data: readonly ChartRow[]): ChartData => ({
  data,
  total: ChartDataHelper.getTotal(data),
  axisPoints: ['x', ...years.map(String)],
  diffType: ChartTimeUnit.Years,
});

/**
 * Adds in cents, so that the errors of fractions don't pile up: 100 and 50.5 become 100 and 150.5.
 */
const running = (amounts: readonly number[]): number[] => {
  let all = 0;
  return amounts.map((amount) => fromCents((all += toCents(amount))));
};

/** What is paid in each year, what was paid until its end, and what is left then. */
export function generateAmortizationChartsData(rows: readonly AmortizationRow[]): Record<'payment' | 'balance' | 'total', ChartData> {
  const years = [...new Set(rows.map(({ paymentYear }) => paymentYear))].sort((one, other) => one - other);
  const rowsOf = years.map((year) => rows.filter(({ paymentYear }) => paymentYear === year));
  const interest = rowsOf.map((list) => sum(list.map((row) => row.interest)));
  const principal = rowsOf.map((list) => sum(list.map((row) => row.principal)));
  // Takes the last row of each year as it was handed in, so the rows have to come in the order of
  // payment.
  const left = rowsOf.map((list) => list.at(-1)?.endingBalance ?? 0);
  const { EndingBalance, Interest, Principal } = amortizationLabels;
  const payment = overYears(years, [
    [Interest, ...interest],
    [Principal, ...principal],
  ]);
  const balance = overYears(years, [
    [Interest, ...running(interest)],
    [Principal, ...running(principal)],
    [EndingBalance, ...left],
  ]);
  // The total is made of the same yearly figures as the payments.
  return { payment, balance, total: payment };
}
