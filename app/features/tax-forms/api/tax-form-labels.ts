/*
 * Gives each tax identity type its translated label; the Record type makes a missing one a compile
 * error.
 */
import { TaxIdentityType } from './tax-form';

export const taxIdentityTypeI18n: Record<TaxIdentityType, string> = {
  [TaxIdentityType.SSN]: $localize`SSN`,
  [TaxIdentityType.EIN]: $localize`EIN`,
};
