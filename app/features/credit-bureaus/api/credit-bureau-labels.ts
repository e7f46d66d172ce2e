/*
 * Holds the texts for each kind of reporting and each reason for a delay; `Record` makes the
 * compiler demand one per enum value.
 */
import { CreditBureauDisableState, RentReportingType } from './credit-bureau';

export const rentReportingTypeI18n: Record<RentReportingType, string> = {
  [RentReportingType.Ongoing]: $localize`Ongoing`,
  [RentReportingType.BackRent]: $localize`Past & Ongoing`,
};

export const creditBureauDisableStateI18n: Record<CreditBureauDisableState, string> = {
  [CreditBureauDisableState.Future]: $localize`Rent reporting can be enabled once your lease has begun.`,
};
