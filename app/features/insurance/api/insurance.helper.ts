import { UnitType } from '@app/features/properties/api/unit-terms';
import { InsuranceStatus } from '@app/ui/display/status/insurance-e-status';
import { UsState } from '@app/ui/forms/options/us-state.options';
import { NamedFormats } from '@app/ui/services/dates/date-formats.options';
import { type DateInput, DateTime } from '@app/ui/services/dates/date-time';
import { InsuranceProvider } from './insurance-terms';

/** With fewer days between, the end of a policy is near. */
const LIMIT_DAYS_BEFORE_EXPIRE = 30;

const { Apartment, Condo, Suite, TownHouse, Villa, Multiplex, SingleUnit } = UnitType;
const allowed: readonly (UnitType | null | undefined)[] = [Apartment, Condo, Suite, TownHouse, Villa, Multiplex, SingleUnit];

/** What the insurer and its policies go by. */
export class InsuranceHelper {
  /** A policy holds until its last day is over where the account is. */
  static getStatus(endDate: DateInput, timeZone: string): InsuranceStatus {
    const today = DateTime.from().formatInTimeZone(timeZone, NamedFormats.DBDateString);
    return today <= DateTime.from(endDate).format(NamedFormats.DBDateString) ? InsuranceStatus.Active : InsuranceStatus.Expired;
  }

  static readonly isAssurantType = (type: InsuranceProvider) =>
    type === InsuranceProvider.Assurant || type === InsuranceProvider.CopyAssurant;

  static readonly isOtherType = (type: InsuranceProvider) => type === InsuranceProvider.Other;

  /** Or has just been. */
  static readonly isComingInsuranceExpire = (date: DateInput | null | undefined) =>
    !!date && Math.abs(DateTime.from().diffInDays(date)) < LIMIT_DAYS_BEFORE_EXPIRE;

  /** There the insurer asks what the house is built of. */
  static readonly hasConstructionType = (state: string | null | undefined) =>
    state === (UsState.NorthCarolina as string) || state === (UsState.Alabama as string);

  static readonly isAssurantAllowUnitType = (type: UnitType | null | undefined) => allowed.includes(type);
}
