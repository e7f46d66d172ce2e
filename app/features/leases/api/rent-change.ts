import { difference, percentage, sum } from '@app/core/model/money';
import { RecurrenceFrequency } from '@app/core/model/recurrence-frequency';
import { addDays, hasDueDay, inMonth, nextDate } from '@app/features/accounting/recurring/api/recurrence-dates';
import type { LateFeeSettings } from './late-fee';

export enum LeaseIncreaseRentType {
  Increase = 'increase',
  Decrease = 'decrease',
}

export enum LeaseIncreaseRentMethod {
  Fixed = 'fixed',
  Percent = 'percent',
}

/** It counts for invoices dated on its day or later. */
export interface RentChange {
  type: LeaseIncreaseRentType;
  method: LeaseIncreaseRentMethod;
  /** By one of both, as the method says. */
  amount: number | null;
  percent: number | null;
  start_date: string;
}

export interface ChangedRent {
  amount: number;
  period: RecurrenceFrequency;
  day: number | null;
  /** Of its last invoice, or of the first while there is none. */
  last_date: string;
}

/** What GET "…/rent_change" answers. Without a planned change, only the rest is there. */
export interface PlannedRentChange extends Partial<RentChange> {
  /** Those that begin on the same day, or hold now. */
  late_fee_settings: LateFeeSettings | null;
  /** Nothing without recurring rent. */
  rent: ChangedRent | null;
}

interface Share {
  readonly amount: number;
}

interface Amounts extends Pick<RentChange, 'method' | 'amount' | 'percent'> {
  currentAmount: number;
}

/** The new rent, as forms announce it and the local API charges it: in whole cents. */
export class RentChangeAmountHelper {
  static getNewRentAmount({ type, ...amounts }: Amounts & Pick<RentChange, 'type'>): number {
    return type === LeaseIncreaseRentType.Increase
      ? RentChangeAmountHelper.getIncreasedAmount(amounts)
      : RentChangeAmountHelper.getDecreasedAmount(amounts);
  }

  static readonly getIncreasedAmount = (amounts: Amounts): number => sum([amounts.currentAmount, RentChangeAmountHelper.getStep(amounts)]);

  static readonly getDecreasedAmount = (amounts: Amounts): number =>
    RentChangeAmountHelper.getValidNumber(difference(amounts.currentAmount, RentChangeAmountHelper.getStep(amounts)));

  /** Those of tenants who pay individually add up to the new rent, to the cent. */
  static getNewShares<S extends Share>(shares: readonly S[], change: Omit<RentChange, 'start_date'>): S[] {
    let [before, after] = [0, 0];
    return shares.map((share) => {
      const until = after;
      before = sum([before, share.amount]);
      after = RentChangeAmountHelper.getNewRentAmount({ ...change, currentAmount: before });
      return { ...share, amount: difference(after, until) };
    });
  }

  /** Nobody pays less than nothing. */
  static readonly getValidNumber = (amount: number): number => Math.max(0, amount);

  private static readonly getStep = ({ method, amount, percent, currentAmount }: Amounts): number =>
    method === LeaseIncreaseRentMethod.Fixed ? (amount ?? 0) : percentage(currentAmount, percent);
}

const DAYS: Partial<Record<RecurrenceFrequency, number>> = {
  [RecurrenceFrequency.Frequency1week]: 7,
  [RecurrenceFrequency.Frequency2week]: 14,
  [RecurrenceFrequency.Frequency4week]: 28,
};

/** On which days a changed rent can begin. All are "yyyy-MM-dd". */
export class RentChangeDateHelper {
  static isValidDate({ last_date, period, day }: Omit<ChangedRent, 'amount'>, date: string, today: string): boolean {
    if (period === RecurrenceFrequency.Frequency1day) return date > today;
    const step = DAYS[period];
    if (step) return RentChangeDateHelper.getAllowedDatesArray(step, last_date).includes(date);
    return hasDueDay(period) && RentChangeDateHelper.isDaysInMonth(date, day);
  }

  /** Within a year from the last invoice. */
  static getAllowedDatesArray(step: number, last: string): string[] {
    const end = nextDate(last, null, RecurrenceFrequency.Frequency1year);
    const dates: string[] = [];
    for (let date = last; date <= end; date = addDays(date, step)) dates.push(date);
    return dates;
  }

  /** Or the last one of a month that is too short. */
  static readonly isDaysInMonth = (date: string, day: number | null): boolean => !!day && date === inMonth(date, day);
}
