/*
 * Offers the rules of `insurance-rules` as static members and supplies the current day where those
 * rules expect it as an argument.
 */
import { InsuranceStatus } from '@app/ui/display/status/insurance-e-status';
import { NamedFormats } from '@app/ui/services/dates/date-formats.options';
import { type DateInput, DateTime } from '@app/ui/services/dates/date-time';
import { DAYS_BEFORE_END, hasConstructionType, isAllowedUnitType, isAssurantType, isRunning } from './insurance-rules';
import { InsuranceProvider } from './insurance-terms';

/** What the insurer and its policies go by. */
export class InsuranceHelper {
  /**
   * The last day still counts: an end of 2026-03-10 is Active on that day and Expired on the 11th.
   * An empty `endDate` counts as a policy without an end, so it is Active.
   */
  static readonly getStatus = (endDate: string) =>
    isRunning({ expiration_date: endDate }, DateTime.from().format(NamedFormats.DBDateString))
      ? InsuranceStatus.Active
      : InsuranceStatus.Expired;

  static readonly isAssurantType = isAssurantType;

  /**
   * `Other` is 0, so a truthiness check in place of this comparison would mix it up with a missing
   * type.
   */
  static readonly isOtherType = (type: InsuranceProvider) => type === InsuranceProvider.Other;

  /** Or has just been. */
  static readonly isComingInsuranceExpire = (date: DateInput | null | undefined) =>
    !!date && Math.abs(DateTime.from().diffInDays(date)) < DAYS_BEFORE_END;

  static readonly hasConstructionType = hasConstructionType;

  static readonly isAssurantAllowUnitType = isAllowedUnitType;
}
