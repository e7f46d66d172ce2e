/*
 * Translated names for the types of a loan and for how often its payments are due.
 */
import { PropertyLoanType } from './home-records';

export const propertyLoanTypeI18n: Record<PropertyLoanType, string> = {
  [PropertyLoanType.Private]: $localize`Private`,
  [PropertyLoanType.Conventional]: $localize`Conventional`,
};

/**
 * Keyed by plain numbers, so the compiler does not notice one without a label; looking up 4 gives
 * undefined.
 */
export const propertyLoanPaymentsDueI18n: Record<number, string> = {
  1: $localize`Monthly`,
  2: $localize`Quarterly`,
  3: $localize`Annually`,
};
