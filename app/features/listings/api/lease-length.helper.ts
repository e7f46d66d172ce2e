/*
 * Puts a lease length into words, with one table of labels for both month counts and the types
 * that have no months.
 */
import { type LeaseLength, LeaseLengthType } from './listing-terms';

/** One choice of how long a lease runs: a number of months, or words. */
export type LeaseTerm = number | LeaseLengthType.Monthly | LeaseLengthType.ContactForDetails;

/**
 * The numbers 1 to 24; 36 is added to the labels by hand, and 25 to 35 have none.
 */
const months = Array.from({ length: 24 }, (_, index) => index + 1);

export const leaseTermI18n: Record<LeaseTerm, string> = {
  ...Object.fromEntries(months.map((count) => [count, count === 1 ? $localize`1 Month` : $localize`${count}:count: Months`])),
  36: $localize`36+ Months`,
  [LeaseLengthType.Monthly]: $localize`Monthly`,
  [LeaseLengthType.ContactForDetails]: $localize`Contact for details`,
};

export class LeaseLengthHelper {
  static readonly isMinMaxLease = ({ type }: LeaseLength): boolean => type === LeaseLengthType.MinMax;
  static readonly isSimpleLease = (length: LeaseLength): boolean => !LeaseLengthHelper.isMinMaxLease(length);
  static readonly isMinMaxTypeDuration = (term: LeaseTerm): term is number => typeof term === 'number';

  static previewValue({ type, min_months, max_months }: LeaseLength): string {
    if (type !== LeaseLengthType.MinMax) return leaseTermI18n[type];
    // Needs both bounds set, each with a label in the table. 6 and 12 give "6 Months - 12 Months";
    // 12 and 12 give "12 Months" once.
    const [min, max] = [min_months, max_months].map((count) => leaseTermI18n[count!]);
    return min === max ? min! : `${min} - ${max}`;
  }
}
