/*
 * Display texts for the insurance enums, looked up by enum value. Each map is a `Record` over its
 * whole enum, so a new member without a text fails to compile. The texts are resolved once, when
 * the module loads, so translations have to be loaded before that.
 */
import { AssurantPaymentType, RentalInsuranceLossesNumber } from './insurance-quote';
import { DwellingType } from './insurance-terms';

export const dwellingTypeI18n: Record<DwellingType, string> = {
  [DwellingType.Apartment]: $localize`Apartment`,
  [DwellingType.SingleFamily]: $localize`Single family home`,
  [DwellingType.TownHouse]: $localize`Townhouse`,
};

/**
 * Bare digits need no translation; the open-ended last choice does.
 */
export const lossesNumberI18n: Record<RentalInsuranceLossesNumber, string> = {
  [RentalInsuranceLossesNumber.One]: '1',
  [RentalInsuranceLossesNumber.Two]: '2',
  [RentalInsuranceLossesNumber.ThreeOrMore]: $localize`3 or more`,
};

/**
 * The enum values count the payments of a year, and the notes below must agree with them:
 * `FourPay` is 1 + 3 installments, `Monthly` is 1 + 10 = 11, not 12.
 */
export const paymentPlanI18n: Record<AssurantPaymentType, string> = {
  [AssurantPaymentType.Annual]: $localize`Annual`,
  [AssurantPaymentType.FourPay]: $localize`4 Pay`,
  [AssurantPaymentType.Monthly]: $localize`Monthly`,
};

/** When the money is taken. */
export const paymentPlanNoteI18n: Record<AssurantPaymentType, string> = {
  [AssurantPaymentType.Annual]: $localize`Your financial institution is billed immediately, regardless of the effective date of the policy.`,
  [AssurantPaymentType.FourPay]: $localize`Your financial institution will be billed immediately for the first installment. Then we bill the 3 additional installments every other month. Once all your installments are received, your policy will be paid in full for the remainder of the year.`,
  [AssurantPaymentType.Monthly]: $localize`Your financial institution is billed immediately for the first payment. Then we bill the 10 additional installments every month.`,
};
