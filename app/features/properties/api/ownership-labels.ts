/*
 * Translated names for the two ways of setting a fee.
 */
import { FeeType } from './ownership';

export const feeTypeI18n: Record<FeeType, string> = {
  [FeeType.Percent]: $localize`Percentage`,
  [FeeType.Fixed]: $localize`Fixed amount`,
};
